/**
 * Makes the icon font and the tables of its glyphs: `node assets/fonts/build.mjs`, then
 * `npx biome check --write src`. Add a glyph at the end of its list in `glyphs.mjs`.
 */
import { writeFileSync } from 'node:fs';
import svg2ttf from 'svg2ttf';
import { place, symbol } from './draw.mjs';
import { appGlyphs, fixedCodes, materialGlyphs } from './glyphs.mjs';
import { turnContours } from './winding.mjs';

const FAMILY = 'icomoon';
const EM = 1024;
const DESCENT = 64;
const FIRST_CODE = 0xe900;
const FIRST_MATERIAL_CODE = 0xf000;

const taken = new Set(Object.values(fixedCodes));
const glyphs = [];

function addAll(recipes, firstCode) {
  const table = {};
  let next = firstCode;
  for (const [name, recipe] of Object.entries(recipes)) {
    while (taken.has(next)) next += 1;
    const code = fixedCodes[name] ?? next;
    taken.add(code);
    table[name] = code;
    glyphs.push(glyph(name, code, recipe));
  }
  return table;
}

function glyph(name, code, recipe) {
  const { shape, width = EM } = typeof recipe === 'string' ? { shape: symbol(recipe) } : recipe;
  const scale = EM / 960;
  const centred = place(shape, scale, (width - EM) / 2, 0);
  const outline = centred
    .transform(1, 0, 0, 0, -1, EM - DESCENT, 0, 0, 1)
    .simplify()
    .toSVGString();
  return `<glyph glyph-name="${name}" unicode="&#${code};" horiz-adv-x="${width}" d="${turnContours(outline)}"/>`;
}

const appCodes = addAll(appGlyphs, FIRST_CODE);
const materialCodes = addAll(materialGlyphs, FIRST_MATERIAL_CODE);

const svgFont = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="${FAMILY}" horiz-adv-x="${EM}">
<font-face font-family="${FAMILY}" units-per-em="${EM}" ascent="${EM - DESCENT}" descent="${-DESCENT}"/>
<missing-glyph horiz-adv-x="${EM}"/>${glyphs.join('\n')}</font></defs></svg>`;

const selection = {
  IcoMoonType: 'selection',
  icons: Object.entries(appCodes).map(([name, code]) => ({ properties: { name, code } })),
  height: EM,
  metadata: { name: FAMILY },
  preferences: { fontPref: { prefix: 'icon-', metadata: { fontFamily: FAMILY } } },
};

const write = (path, content) => writeFileSync(new URL(path, import.meta.url), content);
write('icomoon.ttf', svg2ttf(svgFont, { ts: 0 }).buffer);
write('../../src/devices/appearance/iconSelection.json', JSON.stringify(selection));
write('../../src/ui/icons/materialGlyphs.json', JSON.stringify(materialCodes));
