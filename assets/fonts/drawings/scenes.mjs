import { join, line, place, symbol } from '../draw.mjs';

const house = place(symbol('home'), 0.85, 170, 60);

export const goHome = { shape: join(house, line('M60 800H400M290 690l110 110l-110 110')) };
export const goOut = { shape: join(house, line('M400 800H60M170 690L60 800l110 110')) };

export const sunrise = {
  shape: join(
    line('M110 780H850M300 780a180 180 0 0 1 360 0'),
    line('M480 480V170M370 280l110-110l110 110M210 510l50 50M750 510l-50 50'),
  ),
};
