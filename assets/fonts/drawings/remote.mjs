import { circle, join, line, place, symbol } from '../draw.mjs';
import { airConditionerBody } from './devices.mjs';

/** Digits, each in a centred box of 270 by 460 units. */
const DIGITS = [
  'M345 385a135 135 0 0 1 270 0v190a135 135 0 0 1-270 0z',
  'M400 325L510 250V710',
  'M350 375A130 125 0 1 1 572 470L345 710H620',
  'M360 325A125 110 0 1 1 470 470A135 120 0 1 1 345 620',
  'M555 710V250L335 580H640',
  'M600 250H390L368 470A140 140 0 1 1 345 625',
  'M560 250L380 490A135 135 0 1 0 595 510A135 135 0 0 0 380 490',
  'M345 250H615L425 710',
  `${circle(480, 358, 108)}${circle(480, 588, 122)}`,
  'M400 710L580 470A135 135 0 1 0 365 450A135 135 0 0 0 580 470',
];

export const digitLine = (digit, at) => line(DIGITS[digit], at);
export const digit = (value) => ({ shape: digitLine(value) });

const LETTER_A = 'M370 710L480 250L590 710M405 570H555';

export const ok = {
  shape: join(
    line('M180 400a110 110 0 0 1 220 0v160a110 110 0 0 1-220 0z'),
    line('M560 290V670M760 290L560 500L770 670'),
  ),
};

export const exit = {
  shape: line(
    'M205 370H95V590H205M95 480H190M300 370L440 590M440 370L300 590M535 370V590M630 370H790M710 370V590',
    { x: 35 },
  ),
};

const smallFan = place(symbol('mode_fan'), 0.72, 20, 240);

export const fanAuto = { shape: join(smallFan, line(LETTER_A, { scale: 0.75, x: 395, y: -70 })) };
export const fanSpeed = { shape: join(smallFan, line('M690 300v-60M780 300V180M870 300V120')) };
export const fanSwing = {
  shape: join(
    place(symbol('mode_fan'), 0.8, 96, 0),
    line('M200 800q280 110 560 0M200 800l40-75M200 800l80 35M760 800l-40-75M760 800l-80 35'),
  ),
};

export const airSwing = {
  shape: join(airConditionerBody, line('M480 560v290M390 645l90-90l90 90M390 765l90 90l90-90')),
};
