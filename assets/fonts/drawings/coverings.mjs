import { area, box, cut, join, line } from '../draw.mjs';

/** Icons for window coverings in seven positions, from 0 (closed) to 6 (open), and for eleven battery levels. */

const RAIL = 'M120 165h720';

export function curtain(position) {
  const width = 315 - position * 37;
  const cloth = (edge, towards) =>
    [0, 0.5, 1].map((part) => `M${edge + towards * part * width} 165v630`).join('') +
    `M${edge} 795h${towards * width}`;
  return { shape: join(line(RAIL), line(cloth(165, 1)), line(cloth(795, -1))) };
}

export function romanBlind(position) {
  const folds = Array.from({ length: 7 - position }, (_, fold) => `M190 ${250 + fold * 90}h580`);
  return { shape: join(line(RAIL), line('M190 165v630M770 165v630'), line(folds.join(''))) };
}

export function projectorScreen(position) {
  const bottom = 740 - position * 75;
  const housing = area(box(97, 142, 766, 100));
  return {
    shape: join(housing, line(`M190 220V${bottom}H770V220`), line(`M480 ${bottom}v75`)),
  };
}

export function battery(percent) {
  const body = cut(area(box(85, 300, 740, 360, 75)), area(box(130, 345, 650, 270, 35)));
  const parts = [body, line('M880 430v100')];
  if (percent > 0) parts.push(area(box(165, 380, percent * 5.8, 200, Math.min(15, percent * 2.9))));
  return { shape: join(...parts) };
}
