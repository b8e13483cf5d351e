/** Generates the app's pictures: `node assets/imgs/build.mjs`. An argument selects pictures by a part of their path. */
import { mkdirSync } from 'node:fs';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';
import sharp from 'sharp';
import { pictures } from './pictures.mjs';

for (const [path, draw] of Object.entries(pictures)) {
  if (!path.includes(process.argv[2] ?? '')) continue;
  const file = fileURLToPath(new URL(path, import.meta.url));
  mkdirSync(dirname(file), { recursive: true });
  const image = sharp(Buffer.from(draw()));
  const { size } = await (path.endsWith('.png')
    ? image.png({ palette: true, quality: 90, effort: 10, dither: 0.6 })
    : image.jpeg({ quality: 90, mozjpeg: true, chromaSubsampling: '4:4:4' })
  ).toFile(file);
  console.log(`${Math.round(size / 1024)} KB ${path}`);
}
