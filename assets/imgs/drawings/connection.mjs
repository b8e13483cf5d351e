/*
 * Draws the status pictures of a phone, a cloud and a hub, one for each entry in `states`. An
 * entry decides which links are green or red, whether the cloud is connected and which colour the
 * hub's lamp has. Each device is drawn around its own origin, and `connection` moves it into place
 * on a 400 by 400 picture, after the links.
 */
import { box, line, move, oval, path, picture } from './svg.mjs';

const UP = '#20D250';
const DOWN = '#CE3F3F';
const IDLE = '#7C8494';
const PAPER = '#F1F4F8';
const INK = '#3A4152';

const cloud = (colour) => path('M-46 30a27 27 0 0 1-4-54a40 40 0 0 1 76-9a32 32 0 0 1 22 63z', colour);

const phone = () =>
  box(-27, -50, 54, 100, PAPER, 11) + box(-20, -39, 40, 72, INK, 4) + oval(0, 41.5, 4, 4, INK);

/**
 * The body reaches 52 units to each side of the origin. Placed at x 316, its left edge is at 264,
 * just beyond the link from the phone, which ends at 248.
 */
const hub = (lamp) =>
  line('M-34-18v-26M34-18v-26', PAPER, 7) +
  box(-52, -20, 104, 56, PAPER, 15) +
  oval(-28, 8, 7, 7, lamp) +
  line('M-6 8h34', INK, 6, 'opacity=".4"');

/** Line of a connection: green, or red with a gap and a cross if the connection is down. */
const link = ([x1, y1], [x2, y2], isUp) => {
  if (isUp) return line(`M${x1} ${y1}L${x2} ${y2}`, UP, 8);
  const [x, y] = [(x1 + x2) / 2, (y1 + y2) / 2];
  return (
    line(`M${x1} ${y1}L${x2} ${y2}`, DOWN, 8, 'stroke-dasharray="1 17"') +
    oval(x, y, 19, 19, DOWN) +
    line(`M${x - 7} ${y - 7}l14 14M${x + 7} ${y - 7}l-14 14`, '#fff', 5)
  );
};

/** Draws the connections between phone, cloud and hub. If `toCloud` is undefined, the cloud is grey and unconnected. */
const connection = ({ toCloud, toHub, isHubUp }) =>
  picture(
    400,
    400,
    toCloud === undefined ? '' : link([104, 232], [158, 148], toCloud),
    toCloud === undefined ? '' : link([296, 232], [242, 148], isHubUp),
    link([128, 302], [248, 302], toHub),
    move(200, 92, cloud(toCloud === undefined ? IDLE : '#8FC6F4'), 1.25),
    move(84, 302, phone()),
    move(316, 302, hub(isHubUp ? UP : DOWN)),
  );

/**
 * The position of an entry is the number in its file name, so reordering entries swaps pictures.
 * Entry 3 becomes `connect-3.png`: both links of the phone are green, while the link from cloud to
 * hub and the lamp are red.
 */
const states = [
  { toCloud: true, toHub: true, isHubUp: true },
  { toCloud: false, toHub: true, isHubUp: false },
  { toCloud: false, toHub: false, isHubUp: false },
  { toCloud: true, toHub: true, isHubUp: false },
  { toCloud: true, toHub: false, isHubUp: false },
  { toCloud: false, toHub: false, isHubUp: true },
  { toCloud: true, toHub: false, isHubUp: true },
  { toHub: true, isHubUp: true },
];

export const connections = Object.fromEntries(
  states.map((state, index) => [`connection/connect-${index}.png`, () => connection(state)]),
);
