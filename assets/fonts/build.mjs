/**
 * Generates the icon font and the tables of its glyphs. Run `node assets/fonts/build.mjs`, then `npx biome check
 * --write src`. Add a new glyph at the end of its list in `glyphs.mjs`, so that the others keep their code points.
 */
import { writeFileSync } from 'node:fs';
import svg2ttf from 'svg2ttf';
import { place, symbol } from './draw.mjs';
import { appGlyphs, fixedCodes, materialGlyphs } from './glyphs.mjs';
import { orientContours } from './winding.mjs';

const FAMILY = 'icomoon';
const EM = 1024;
const DESCENT = 64;
const FIRST_CODE = 0xe900;
const FIRST_MATERIAL_CODE = 0xf000;

/**
 * Ids and display settings of the two icon sets in the font editor's project file. `switchSet` has the icons of the
 * gesture remote, `mainSet` all others.
 */
const mainSet = { setIdx: 0, setId: 6, grid: 20, prevSize: 24 };
const switchSet = { setIdx: 1, setId: 5, grid: 0, prevSize: 64, colorPermutations: { '0001': [{}] } };

const usedCodes = new Set(Object.values(fixedCodes));
const glyphs = [];
const icons = [];

function addGlyphs(drawings, firstCode) {
  const table = {};
  let next = firstCode;
  for (const [name, drawing] of Object.entries(drawings)) {
    while (usedCodes.has(next)) next += 1;
    const code = fixedCodes[name] ?? next;
    usedCodes.add(code);
    table[name] = code;
    glyphs.push(createGlyph(name, code, drawing));
  }
  return table;
}

function createGlyph(name, code, drawing) {
  const { shape, width = EM } = typeof drawing === 'string' ? { shape: symbol(drawing) } : drawing;
  const scale = EM / 960;
  const centred = place(shape, scale, (width - EM) / 2, 0);
  // Coordinates are rounded, because the font stores whole units.
  const editorOutline = orientContours(centred.copy().simplify().toSVGString()).replace(
    /\d+\.\d+/g,
    Math.round,
  );
  icons.push(createEditorIcon(name, code, width, editorOutline));
  const fontOutline = centred
    .transform(1, 0, 0, 0, -1, EM - DESCENT, 0, 0, 1)
    .simplify()
    .toSVGString();
  return `<glyph glyph-name="${name}" unicode="&#${code};" horiz-adv-x="${width}" d="${orientContours(fontOutline)}"/>`;
}

function createEditorIcon(name, code, width, outline) {
  const { setIdx, setId, prevSize, ...set } = name.startsWith('device-vadro-') ? switchSet : mainSet;
  const iconIdx = icons.filter((icon) => icon.setIdx === setIdx).length;
  return {
    icon: {
      paths: [outline],
      attrs: [{}],
      ...(width !== EM && { width }),
      isMulticolor: false,
      isMulticolor2: false,
      tags: [name],
      ...set,
    },
    attrs: [{}],
    properties: { order: icons.length + 1, id: iconIdx, name, prevSize, code },
    setIdx,
    setId,
    iconIdx,
  };
}

const appCodes = addGlyphs(appGlyphs, FIRST_CODE);
const materialCodes = addGlyphs(materialGlyphs, FIRST_MATERIAL_CODE);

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

/** Project file for the font editor. It includes the icons' outlines, so that the editor can generate the same font. */
const editorProject = {
  IcoMoonType: 'selection',
  icons,
  height: EM,
  metadata: { name: FAMILY },
  preferences: {
    showGlyphs: true,
    showCodes: true,
    showQuickUse: true,
    showQuickUse2: true,
    showSVGs: true,
    fontPref: {
      prefix: 'icon-',
      metadata: { fontFamily: FAMILY, majorVersion: 1, minorVersion: 0 },
      metrics: { emSize: EM, baseline: (100 * DESCENT) / EM, whitespace: 50 },
      embed: false,
      ie7: true,
      noie8: false,
      showSelector: false,
      showMetrics: true,
      showMetadata: false,
      showVersion: false,
      resetPoint: FIRST_CODE,
      ligaReset: 'names',
      autoHost: true,
    },
    imagePref: {
      prefix: 'icon-',
      png: true,
      useClassSelector: true,
      color: 0,
      bgColor: 0xffffff,
      name: FAMILY,
      classSelector: '.icon',
      height: 32,
      columns: 16,
      margin: 16,
    },
    historySize: 50,
    showLiga: false,
    gridSize: 16,
  },
};

const write = (path, content) => writeFileSync(new URL(path, import.meta.url), content);
write('icomoon.ttf', svg2ttf(svgFont, { ts: 0 }).buffer);
write('selection.json', JSON.stringify(editorProject));
write('../../src/devices/appearance/iconSelection.json', JSON.stringify(selection));
write('../../src/ui/icons/materialGlyphs.json', JSON.stringify(materialCodes));
