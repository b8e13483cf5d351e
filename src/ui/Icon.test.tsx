import { readFileSync } from 'node:fs';
import { render, screen } from '@testing-library/react-native';
import { icons } from '@/devices/appearance/iconSelection.json';
import { Icon } from './Icon';
import materialGlyphs from './icons/materialGlyphs.json';

const glyph = async (element: React.ReactElement) => {
  render(element);
  const text = await screen.findByText(/[\ue900-\uf8ff]/, { includeHiddenElements: true });
  return text.props.children.codePointAt(0);
};

test('each name renders its own glyph', async () => {
  expect(await glyph(<Icon name="water-meter" />)).toBe(0xe9c1);
  expect(await glyph(<Icon name="iot" />)).toBe(0xe9f3);
  expect(await glyph(<Icon name="bluetooth" />)).toBe(0xf003);
});

test('an unknown name renders nothing', () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  render(<Icon name="no-such-glyph" />);
  expect(screen.getByText(/^.*$/, { includeHiddenElements: true })).toHaveTextContent('');
});

test('the font file holds an outline for every glyph of the tables', () => {
  const outlines = outlinedCodes(readFileSync('assets/fonts/icomoon.ttf'));
  const codes = [...icons.map(({ properties }) => properties.code), ...Object.values(materialGlyphs)];
  expect(new Set(codes).size).toBe(codes.length);
  expect(codes.filter((code) => !outlines.has(code))).toEqual([]);
});

/** The code points of a TrueType font whose glyph isn't empty. */
function outlinedCodes(font: Buffer): Set<number> {
  const table = (tag: string) => {
    for (let entry = 12; entry < 12 + font.readUInt16BE(4) * 16; entry += 16) {
      if (font.toString('latin1', entry, entry + 4) === tag) return font.readUInt32BE(entry + 8);
    }
    throw new Error(`no ${tag} table`);
  };
  const [head, loca, cmap] = [table('head'), table('loca'), table('cmap')];
  const isLong = font.readUInt16BE(head + 50) === 1;
  const offset = (glyph: number) =>
    isLong ? font.readUInt32BE(loca + glyph * 4) : font.readUInt16BE(loca + glyph * 2);

  const found = new Set<number>();
  for (let i = 0; i < font.readUInt16BE(cmap + 2); i++) {
    const map = cmap + font.readUInt32BE(cmap + 8 + i * 8);
    if (font.readUInt16BE(map) !== 12) continue;
    for (let group = map + 16; group < map + 16 + font.readUInt32BE(map + 12) * 12; group += 12) {
      const [first, last, glyph] = [0, 4, 8].map((field) => font.readUInt32BE(group + field));
      for (let code = first; code <= last; code++) {
        const at = glyph + code - first;
        if (offset(at + 1) > offset(at)) found.add(code);
      }
    }
  }
  return found;
}
