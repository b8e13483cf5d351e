import { sceneDefaultRgbww } from '../appearance/scenes';
import { colorTemperatureToRGB, getColdWarmColor, getTempFromColdWarmColor } from './whiteTone';

test('converts colour temperatures to white tones from 255 (warm) to 0 (cold)', () => {
  expect([2000, 2700, 3700, 4000, 5000, 6500, 9000].map(getColdWarmColor)).toEqual([
    255, 255, 188, 168, 101, 0, 0,
  ]);
  expect([0, 128, 188, 255].map(getTempFromColdWarmColor)).toEqual([2700, 4607, 5502, 6500]);
  expect(sceneDefaultRgbww.watchMovie[1]).toEqual({
    command: 'ColdWarmColor',
    params: { coldWarmColor: 101 },
  });
});

test.each([
  [1900, 255, 131.8, 0],
  [2000, 255, 136.9, 13.9],
  [6600, 255, 255, 252.5],
  [6700, 254.4, 248.7, 255],
  [10000, 201.7, 218.1, 255],
])('converts a colour temperature of %p K to red, green and blue', (kelvin, r, g, b) => {
  const colour = colorTemperatureToRGB(kelvin);
  expect([colour.r, colour.g, colour.b].map((channel) => Math.round(channel * 10) / 10)).toEqual([r, g, b]);
});
