/*
 * Draws the logo, the icons, the security badges, the music pictures and some plain backgrounds as
 * SVG text. Functions with the parameter `c` take their colours from a theme, the others have
 * fixed colours. `cover` and `softLights` are called twice: the first call takes the settings of
 * one picture and returns the function that draws it. Outlines that several pictures share are
 * constants, which `move` scales to the size of each picture.
 */
import {
  box,
  diagonalGradient,
  glow,
  line,
  move,
  oval,
  path,
  picture,
  radialGradient,
  verticalGradient,
  withGradient,
} from './svg.mjs';

/**
 * Outline on the 512 by 512 grid of the logo. The app icon and the notification icon scale the
 * same points, so a change here affects all three. In the app icon the grid covers 222 to 222 +
 * 512 * 1.13, about 801 of 1024 units.
 */
const HOUSE = 'M256 92L440 236v164q0 32-32 32H104q-32 0-32-32V236z';
/**
 * Both arcs curve around a point near (256, 365), which is why the dot drawn at (256, 362) looks
 * like their source. Move the dot along with the arcs.
 */
const WAVES = 'M196 306a86 86 0 0 1 120 0M152 258a148 148 0 0 1 208 0';

/** Logo: a house that emits radio waves. */
export const logo = (c) =>
  picture(
    512,
    512,
    withGradient(
      diagonalGradient([0, '#FFFFFF'], [1, c.mark]),
      (fill) => line(HOUSE, fill, 30) + line(WAVES, fill, 26) + oval(256, 362, 24, 24, fill),
    ),
  );

/** App icon: the logo on a background, with the margin that round masks need. */
export const appIcon = () =>
  picture(
    1024,
    1024,
    withGradient(verticalGradient([0, '#2E6FB0'], [1, '#14233F']), (fill) => box(0, 0, 1024, 1024, fill)),
    move(
      222,
      222,
      line(HOUSE, '#FFFFFF', 30) + line(WAVES, '#FFFFFF', 26) + oval(256, 362, 24, 24, '#FFFFFF'),
      1.13,
    ),
  );

/** Icon of notifications on Android, which uses only the shape and sets the colour itself. */
export const notification = () =>
  picture(
    96,
    96,
    move(
      -4,
      -4,
      line(HOUSE, '#FFFFFF', 40) + line(WAVES, '#FFFFFF', 36) + oval(256, 362, 32, 32, '#FFFFFF'),
      0.203,
    ),
  );

/** House shown in several sizes on the introduction slides. */
export const splash = () =>
  picture(
    600,
    600,
    glow(300, 320, 290, '#FFFFFF', 0.35),
    oval(300, 520, 190, 18, '#000', 'opacity=".15"'),
    box(392, 130, 44, 110, '#E3EBF5'),
    path('M150 262L300 132L450 262V498q0 18-18 18H168q-18 0-18-18z', '#FFFFFF'),
    path('M300 132L450 262V498q0 18-18 18H300z', '#DCE6F2'),
    line('M112 286L300 118L488 286', '#F29B7F', 34),
    box(262, 384, 76, 132, '#5B87BD', 12),
    oval(322, 452, 6, 6, '#FFE2A6'),
    ...[180, 364].map(
      (x) => box(x, 320, 56, 56, '#FFD98C', 10) + line(`M${x + 28} 322v52M${x + 2} 348h52`, '#FFFFFF', 5),
    ),
    line('M274 268a38 38 0 0 1 52 0M248 240a74 74 0 0 1 104 0', '#5DB4F5', 11),
  );

const SHIELD = 'M150 62L222 88v66q0 62-72 92q-72-30-72-92V88z';

/**
 * The second colour serves twice, as the lower end of the background and as the colour of the
 * symbol on the white shield. The symbol is stroked and not filled, so it needs only the centre
 * lines of its strokes.
 */
const badge = (colours, symbolPath) =>
  picture(
    300,
    300,
    withGradient(verticalGradient([0, colours[0]], [1, colours[1]]), (fill) => box(0, 0, 300, 300, fill)),
    glow(150, 150, 140, '#FFFFFF', 0.25),
    path(SHIELD, '#FFFFFF', 'opacity=".95"'),
    line(symbolPath, colours[1], 16),
  );

export const allSafe = (c) => badge(c.safe, 'M118 154l24 24l44-50');
export const danger = (c) => badge(c.danger, 'M150 112v54M150 196v1');

const musicNote = (fill) =>
  line('M-38 62V-58L62-82V38', fill, 16) + oval(-64, 62, 32, 25, fill) + oval(36, 38, 32, 25, fill);

/** Picture in the music player: a vinyl record. */
export const music = (c) =>
  picture(
    800,
    800,
    withGradient(diagonalGradient([0, c.wall[0]], [1, c.background[1]]), (fill) => box(0, 0, 800, 800, fill)),
    glow(250, 200, 420, c.accent, 0.4),
    oval(400, 412, 288, 288, '#000', 'opacity=".25"'),
    oval(400, 400, 280, 280, '#17181B'),
    ...[250, 218, 186, 154].map(
      (r) =>
        `<circle cx="400" cy="400" r="${r}" fill="none" stroke="#fff" stroke-opacity=".09" stroke-width="3"/>`,
    ),
    path('M400 400L250 163A280 280 0 0 1 400 120z', '#fff', 'opacity=".07"'),
    path('M400 400L550 637A280 280 0 0 1 400 680z', '#fff', 'opacity=".07"'),
    oval(400, 400, 112, 112, c.accent),
    move(414, 402, musicNote('#fff'), 0.62),
  );

/** Logo on the page that opens a streaming app. */
export const streaming = () =>
  picture(
    282,
    282,
    withGradient(diagonalGradient([0, '#43D17F'], [1, '#1C9E8C']), (fill) => oval(141, 141, 138, 138, fill)),
    move(148, 150, musicNote('#fff'), 0.9),
  );

/**
 * The returned function ignores its argument, so a cover looks the same in every theme. Without
 * `symbol`, it shows the music note.
 */
export const cover = (colours, symbol) => () =>
  picture(
    400,
    400,
    withGradient(diagonalGradient([0, colours[0]], [1, colours[1]]), (fill) => box(0, 0, 400, 400, fill)),
    oval(330, 70, 150, 150, '#fff', 'opacity=".1"'),
    oval(60, 360, 170, 170, '#000', 'opacity=".1"'),
    move(210, 205, symbol === 'usb' ? usbStick : musicNote('#fff'), 1.2),
  );

/**
 * `cover` reads this constant only when a picture is drawn. By then the module has been evaluated,
 * so the definition can stand below its use.
 */
const usbStick =
  box(-46, -20, 92, 120, '#fff', 16) +
  box(-30, -84, 60, 64, '#fff', 6, 'opacity=".7"') +
  oval(0, 66, 10, 10, '#4B6B94');

/**
 * Each place is [x, y, radius]. Lights alternate between the first wall colour and the accent
 * colour, starting with the wall. A light may reach past the picture, which cuts it off: [480,
 * 300, 280] extends to x 760 in a width of 600.
 */
export const softLights = (places) => (c) =>
  picture(
    600,
    400,
    withGradient(diagonalGradient([0, c.background[0]], [1, c.background[1]]), (fill) =>
      box(0, 0, 600, 400, fill),
    ),
    ...places.map(([x, y, r], i) =>
      withGradient(radialGradient([0, i % 2 ? c.accent : c.wall[0], 0.7], [1, c.wall[0], 0]), (fill) =>
        oval(x, y, r, r, fill),
      ),
    ),
  );

export const tabBar = (c) =>
  picture(
    750,
    110,
    withGradient(verticalGradient([0, c.background[0]], [1, c.background[1]]), (fill) =>
      box(0, 0, 750, 110, fill),
    ),
  );
