/*
 * Draws room pictures from the colours of a theme. `room` paints the wall and the floor, and the
 * other helpers each return the SVG text of one piece of furniture or decoration at a given
 * position. `bedroom` and `anyRoom` join these texts inside `picture`. Later shapes cover earlier
 * ones, so the order of the arguments runs from the back of the room to the front.
 */
import { box, glow, line, move, oval, path, picture, verticalGradient, withGradient } from './svg.mjs';

const WIDTH = 1200;
const HEIGHT = 675;
const FLOOR = 500;

const withVerticalGradient = (colours, draw) =>
  withGradient(verticalGradient([0, colours[0]], [1, colours[1]]), draw);

/**
 * The lines on the floor run towards the middle to suggest depth. Each ends at x on the lower edge
 * and starts at x * 0.75 + 150 on the wall, so its distance from x 600 shrinks to three quarters:
 * 1340 becomes 1155.
 */
const room = (c) =>
  withVerticalGradient(c.wall, (wall) => box(0, 0, WIDTH, FLOOR, wall)) +
  withVerticalGradient(c.floor, (floor) => box(0, FLOOR, WIDTH, HEIGHT - FLOOR, floor)) +
  [-260, -40, 190, 420, 650, 880, 1110, 1340]
    .map((x) => line(`M${x * 0.75 + 150} ${FLOOR}L${x} ${HEIGHT}`, '#000', 2, 'opacity=".12"'))
    .join('') +
  box(0, FLOOR - 16, WIDTH, 16, c.frame, 0, 'opacity=".5"');

/** A window with its view and the light that falls through it on the floor. */
const windowWithView = (c, x, y, width, height) =>
  box(x - 14, y - 14, width + 28, height + 28, c.frame, 10) +
  withVerticalGradient(c.sky, (sky) => box(x, y, width, height, sky)) +
  oval(x + width * 0.7, y + height * 0.26, 24, 24, c.lamp, 'opacity=".9"') +
  `<svg x="${x}" y="${y}" width="${width}" height="${height}">` +
  oval(width * 0.25, height * 1.05, width * 0.6, height * 0.38, c.hill[0]) +
  oval(width * 0.85, height * 1.1, width * 0.6, height * 0.36, c.hill[1]) +
  '</svg>' +
  box(x + width / 2 - 5, y, 10, height, c.frame) +
  path(`M${x} ${FLOOR + 8}h${width}l190 ${HEIGHT - FLOOR}h${-width - 70}z`, c.lamp, `opacity="${c.beam}"`);

/**
 * The folds start 12 units below the upper edge of the cloth and end 18 above the lower one. With
 * a height of 440, the cloth covers y 48 to 488 and the folds y 60 to 470.
 */
const curtain = (c, x, width, height) =>
  withVerticalGradient(c.curtain, (cloth) => box(x, 48, width, height, cloth, 8)) +
  [0.25, 0.5, 0.75]
    .map((part) => line(`M${x + width * part} 60v${height - 30}`, '#000', 4, 'opacity=".08"'))
    .join('');

/**
 * The point (x, y) is where the leaves grow out of the pot, and `scale` keeps it in place. Each
 * leaf is [x of the tip, y of the tip, index into `c.plant`], so a theme needs two plant colours.
 * The pot comes after the leaves to cover their lower ends.
 */
const plant = (c, x, y, scale = 1) =>
  move(
    x,
    y,
    [
      [-62, -70, 1],
      [58, -84, 0],
      [-30, -140, 0],
      [34, -150, 1],
      [0, -176, 0],
    ]
      .map(([dx, dy, shade]) =>
        path(
          `M0 0C${dx * 0.1} ${dy * 0.7} ${dx * 0.5} ${dy} ${dx} ${dy}C${dx * 1.3} ${dy * 0.5} ${dx * 0.6} ${dy * 0.1} 0 0z`,
          c.plant[shade],
        ),
      )
      .join('') +
      path('M-34-10h68l-9 74h-50z', c.pot) +
      path('M8-10h26l-9 74h-17z', '#000', 'opacity=".08"'),
    scale,
  );

/**
 * The point (x, y) is where the foot stands. In the bedroom, y 452 is the top of the bedside
 * table, so both must move together.
 */
const tableLamp = (c, x, y) =>
  glow(x, y - 70, 230, c.lamp, c.glow) +
  box(x - 4, y - 60, 8, 60, c.metal) +
  oval(x, y - 2, 24, 6, c.metal) +
  path(`M${x - 26} ${y - 108}h52l18 56h-88z`, c.lamp);

const frames = (c, x, y) =>
  [
    [0, 0, 96, 120],
    [118, 20, 76, 76],
  ]
    .map(
      ([dx, dy, width, height]) =>
        box(x + dx, y + dy, width, height, c.frame, 4) +
        box(x + dx + 9, y + dy + 9, width - 18, height - 18, c.wallPanel, 2) +
        oval(x + dx + width / 2, y + dy + height * 0.6, width * 0.2, width * 0.2, c.accent, 'opacity=".8"'),
    )
    .join('');

const shadow = (x, y, rx) => oval(x, y, rx, 14, '#000', 'opacity=".18"');

/**
 * The window comes before the curtains because they overlap it: the left one spans x 70 to 144 and
 * hides the first 24 units of the glass, which starts at 120. The bed covers most of its own
 * shadow for the same reason.
 */
export const bedroom = (c) =>
  picture(
    WIDTH,
    HEIGHT,
    room(c),
    windowWithView(c, 120, 90, 260, 290),
    line('M64 48h372', c.metal, 8),
    curtain(c, 70, 74, 440),
    curtain(c, 356, 74, 440),
    frames(c, 700, 70),
    oval(700, 612, 420, 46, c.accent, 'opacity=".25"'),
    shadow(790, 606, 330),
    // Headboard, mattress, pillows, blanket
    box(500, 250, 560, 300, c.wood, 34),
    box(500, 250, 560, 60, c.woodShade, 30, 'opacity=".35"'),
    box(484, 400, 592, 180, c.fabricShade, 28),
    box(540, 330, 220, 108, c.fabric, 40),
    box(800, 330, 220, 108, c.fabric, 40),
    box(566, 352, 168, 70, c.fabricShade, 30, 'opacity=".35"'),
    box(826, 352, 168, 70, c.fabricShade, 30, 'opacity=".35"'),
    path('M476 430q304-34 608 0v130q0 30-30 30H506q-30 0-30-30z', c.fabric),
    path('M476 492q304-30 608 0v68q0 30-30 30H506q-30 0-30-30z', c.accent),
    path('M476 492q304-30 608 0v18q-304-30-608 0z', c.accentShade),
    box(510, 588, 20, 28, c.woodShade, 4),
    box(1030, 588, 20, 28, c.woodShade, 4),
    box(1096, 452, 90, 120, c.wood, 10),
    line('M1126 500h30', c.woodShade, 6),
    tableLamp(c, 1140, 452),
    plant(c, 440, 520, 0.9),
  );

/**
 * The cord ends at (x, y), and the shade hangs below it, `size` high and twice as wide. For a size
 * of 62 at (560, 250), it spans x 498 to 622 and y 250 to 312. The minus signs are part of the
 * path text, so `size` must be positive.
 */
const pendant = (c, x, y, size) =>
  glow(x, y + size * 0.5, size * 5, c.lamp, c.glow) +
  line(`M${x} 0V${y}`, c.metal, 5) +
  path(`M${x - size} ${y + size}q${size * 0.1}-${size} ${size}-${size}t${size} ${size}z`, c.metal) +
  oval(x, y + size, size, size * 0.16, c.lamp);

/**
 * Picture for any kind of room, from a bathroom to a garage: only a lamp in front of a wall. The lower half is plain
 * because names and buttons cover it.
 */
export const anyRoom = (c) =>
  picture(
    WIDTH,
    HEIGHT,
    room(c),
    pendant(c, 560, 250, 62),
    withGradient(verticalGradient([0.25, '#000', 0], [0.65, '#000', 0.55], [1, '#000', 0.8]), (shade) =>
      box(0, 0, WIDTH, HEIGHT, shade),
    ),
  );
