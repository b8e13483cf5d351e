import { fitStateText, fitTileTexts } from './fitTileTexts';

// Room for the texts in the tiles of phones that are 390, 360 and 320 wide.
const at390 = { width: 93, height: 54, maxLines: 2 };
const at360 = { width: 83, height: 48, maxLines: 2 };
const at320 = { width: 69, height: 40, maxLines: 2 };

test.each([
  ['Lamp', 'Kitchen', at390, 14, { fontSize: 14, lines: 2, roomSize: 14 }],
  ['Lamp', 'Master Bedroom', at390, 14, { fontSize: 14, lines: 2, roomSize: 11 }],
  ['Lamp', 'A room with a name too long for any tile', at390, 14, { fontSize: 14, lines: 2, roomSize: 11 }],
  ['Coffee Machine', 'Living Room', at320, 14, { fontSize: 11, lines: 2, roomSize: 11 }],
  ['Fluorescent Light', undefined, at360, 17.5, { fontSize: 13.5, lines: 2, roomSize: 13.5 }],
  ['Thermometer', undefined, at320, 14, { fontSize: 10, lines: 2, roomSize: 10 }],
  // This name is too long for any font size.
  ['Donaudampfschifffahrt', 'Kitchen', at320, 14, { fontSize: 11, lines: 2, roomSize: 11 }],
])('the device name "%s" and the room name "%s" fit a tile with %j', (name, room, box, size, fitting) => {
  expect(fitTileTexts(name, room, box, size)).toEqual(fitting);
});

test.each([
  [['On'], { iconSize: 27, fontSize: 10 }],
  [['Two', 'Normal'], { iconSize: 26, fontSize: 10 }],
  [['Donaudampf'], { iconSize: 19.5, fontSize: 8 }],
])('the icon shrinks to make room for %j in the smallest tile', (state, fitting) => {
  const { iconSize, fontSize } = fitStateText(state, 65, 27, 10);
  expect({ iconSize, fontSize: Math.floor(10 * fontSize) / 10 }).toEqual(fitting);
});
