/*
 * Turns a text into a one-frame film of a QR code and returns the Chromium options that play it as
 * the camera's picture.
 */
import { readFileSync } from 'node:fs';
import { mkdtemp, writeFile } from 'node:fs/promises';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { prepareZXingModule, writeBarcode } from 'zxing-wasm/writer';

const FRAME = { width: 640, height: 480 };

/** Returns options for a browser whose fake camera shows a QR code with the text. */
export async function createQrCameraOptions(text: string): Promise<string[]> {
  // Passing the binary keeps the library from fetching it over the network.
  const wasmBinary = readFileSync(require.resolve('zxing-wasm/writer/zxing_writer.wasm'));
  await prepareZXingModule({
    overrides: { wasmBinary: wasmBinary.buffer as ArrayBuffer },
    fireImmediately: true,
  });
  const { svg } = await writeBarcode(text, { format: 'QRCode' });
  // Nearest-neighbour scaling keeps the edges of the code's squares sharp.
  const frame = await sharp(Buffer.from(svg), { density: 600 })
    .resize({ ...FRAME, fit: 'contain', background: 'white', kernel: 'nearest' })
    .flatten({ background: 'white' })
    .jpeg({ quality: 95 })
    .toBuffer();
  const videoPath = join(await mkdtemp(join(tmpdir(), 'camera-')), 'film.mjpeg');
  // Motion JPEG is a plain sequence of JPEG images, so a single one is a valid film.
  await writeFile(videoPath, frame);
  return [
    '--use-fake-device-for-media-stream',
    '--use-fake-ui-for-media-stream',
    `--use-file-for-fake-video-capture=${videoPath}`,
  ];
}
