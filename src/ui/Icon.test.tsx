import { readFileSync } from 'node:fs';
import { render, screen } from '@testing-library/react-native';
import { icons } from '@/devices/appearance/iconSelection.json';
import { Icon } from './Icon';
import materialGlyphs from './icons/materialGlyphs.json';

const renderGlyph = async (element: React.ReactElement) => {
  render(element);
  const text = await screen.findByText(/[\ue900-\uf8ff]/, { includeHiddenElements: true });
  return text.props.children.codePointAt(0);
};

test('each icon name renders its own glyph', async () => {
  expect(await renderGlyph(<Icon name="water-meter" />)).toBe(0xe9c1);
  expect(await renderGlyph(<Icon name="iot" />)).toBe(0xe9f3);
  expect(await renderGlyph(<Icon name="bluetooth" />)).toBe(0xf003);
});

test('an unknown icon name renders nothing', () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  render(<Icon name="no-such-glyph" />);
  expect(screen.getByText(/^.*$/, { includeHiddenElements: true })).toHaveTextContent('');
});

test('the icon font contains an outline for every icon', () => {
  const outlines = findOutlinedCodes(readFileSync('assets/fonts/icomoon.ttf'));
  const codes = [...icons.map(({ properties }) => properties.code), ...Object.values(materialGlyphs)];
  expect(new Set(codes).size).toBe(codes.length);
  expect(codes.filter((code) => !outlines.has(code))).toEqual([]);
});

/** Returns the code points for which a TrueType font has a glyph with an outline. */
function findOutlinedCodes(font: Buffer): Set<number> {
  const findTable = (tag: string) => {
    for (let entry = 12; entry < 12 + font.readUInt16BE(4) * 16; entry += 16) {
      if (font.toString('latin1', entry, entry + 4) === tag) return font.readUInt32BE(entry + 8);
    }
    throw new Error(`no ${tag} table`);
  };
  const [head, loca, cmap] = [findTable('head'), findTable('loca'), findTable('cmap')];
  const isLong = font.readUInt16BE(head + 50) === 1;
  const getOffset = (glyph: number) =>
    isLong ? font.readUInt32BE(loca + glyph * 4) : font.readUInt16BE(loca + glyph * 2);

  const found = new Set<number>();
  for (let i = 0; i < font.readUInt16BE(cmap + 2); i++) {
    const map = cmap + font.readUInt32BE(cmap + 8 + i * 8);
    if (font.readUInt16BE(map) !== 12) continue;
    for (let group = map + 16; group < map + 16 + font.readUInt32BE(map + 12) * 12; group += 12) {
      const [first, last, glyph] = [0, 4, 8].map((field) => font.readUInt32BE(group + field));
      for (let code = first; code <= last; code++) {
        const glyphIndex = glyph + code - first;
        if (getOffset(glyphIndex + 1) > getOffset(glyphIndex)) found.add(code);
      }
    }
  }
  return found;
}
