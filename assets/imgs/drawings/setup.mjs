/*
 * Draws the pictures for connecting a hub or a speaker to a network. `scene` puts the device on
 * the left, a phone on the right and a dotted link between them. The exported functions choose the
 * device, the accent colour and what the phone shows: a list of networks, or the successful
 * connection.
 */
import { box, glow, line, move, oval, path, picture, verticalGradient, withGradient } from './svg.mjs';

const WIDTH = 1080;
const HEIGHT = 720;

/**
 * The origin is the dot, and the arcs rise about 98 units above it. Callers therefore place the
 * symbol by its lower end: at a scale of 0.3 and y + 50, it fills y + 20 to y + 53 of a row 78
 * high.
 */
const waves = (x, y, colour, scale = 1) =>
  move(
    x,
    y,
    oval(0, 0, 11, 11, colour) + line('M-34-32a48 48 0 0 1 68 0M-66-64a92 92 0 0 1 132 0', colour, 13),
    scale,
  );

const checkmark = (x, y, colour) =>
  oval(x, y, 44, 44, colour) + line(`M${x - 18} ${y}l13 14l24-28`, '#fff', 10);

/** A phone that shows a list of networks with one selected, or a successful connection. */
const phone = (accent, isConnected) =>
  box(640, 70, 300, 580, '#1B1D22', 44) +
  box(654, 84, 272, 552, '#F4F7FB', 32) +
  box(750, 98, 80, 14, '#1B1D22', 7) +
  (isConnected
    ? waves(790, 330, accent, 1.3) + checkmark(790, 440, '#35C26B') + box(720, 520, 140, 16, '#CBD5E2', 8)
    : [0, 1, 2, 3]
        .map((row) => {
          const y = 170 + row * 100;
          const ink = row === 1 ? '#fff' : '#9AA8BA';
          return (
            box(676, y, 228, 78, row === 1 ? accent : '#E4EAF2', 18) +
            waves(712, y + 50, ink, 0.3) +
            box(750, y + 31, [96, 120, 80, 104][row], 15, ink, 7)
          );
        })
        .join(''));

/**
 * Dashes of 1 unit with round ends appear as dots, 35 units apart. A length of 170 has room for
 * five.
 */
const link = (accent) => line('M420 360h170', accent, 12, 'stroke-dasharray="1 34"');

const scene = (accent, device, isConnected) =>
  picture(
    WIDTH,
    HEIGHT,
    glow(280, 380, 330, accent, 0.3),
    glow(790, 380, 330, accent, 0.2),
    oval(260, 560, 180, 16, '#000', 'opacity=".25"'),
    oval(790, 672, 190, 14, '#000', 'opacity=".25"'),
    device,
    link(accent),
    phone(accent, isConnected),
  );

const hub = (accent) =>
  waves(260, 300, accent, 1.1) +
  withGradient(verticalGradient([0, '#FFFFFF'], [1, '#D4DEEA']), (fill) =>
    box(110, 360, 300, 190, fill, 48),
  ) +
  box(110, 500, 300, 50, '#000', 25, 'opacity=".05"') +
  [0, 1, 2].map((i) => oval(220 + i * 40, 470, 9, 9, i === 0 ? '#35C26B' : accent)).join('');

/**
 * The body ends at y 556 and the hub at 550, so that both stand on the shadow that `scene` draws
 * at 560. The ellipse at y 330 closes the top of the body and must keep its width of 220.
 */
const speaker = (accent) =>
  waves(260, 250, accent, 1.1) +
  withGradient(verticalGradient([0, '#FFFFFF'], [1, '#CFD9E6']), (fill) =>
    path('M150 330q0-30 110-30t110 30v190q0 36-110 36t-110-36z', fill),
  ) +
  oval(260, 330, 110, 30, '#E9EFF6') +
  oval(260, 330, 78, 19, accent, 'opacity=".8"') +
  [400, 430, 460, 490]
    .map((y) => line(`M176 ${y}q84 26 168 0`, '#9FB0C4', 7, 'stroke-dasharray="1 15"'))
    .join('');

export const chooseHubNetwork = (c) => scene(c.accent, hub(c.accent), false);
export const hubConnected = (c) => scene(c.accent, hub(c.accent), true);

/**
 * The speaker's pictures don't depend on a theme, so their functions take no colours.
 */
const SPEAKER_ACCENT = '#3E9BE6';
export const chooseSpeakerNetwork = () => scene(SPEAKER_ACCENT, speaker(SPEAKER_ACCENT), false);
export const speakerConnected = () => scene(SPEAKER_ACCENT, speaker(SPEAKER_ACCENT), true);
