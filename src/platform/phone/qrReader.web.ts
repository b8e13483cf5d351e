/**
 * Reads QR codes for the camera view in browsers without a `BarcodeDetector`. Otherwise the camera view would load a
 * reader from the internet.
 */
class QrReader {
  private readonly canvas = document.createElement('canvas');

  async detect(picture: ImageBitmap) {
    const { width, height } = picture;
    Object.assign(this.canvas, { width, height });
    const context = this.canvas.getContext('2d', { willReadFrequently: true });
    if (!context) return [];
    context.drawImage(picture, 0, 0);
    // Loaded on demand, because it is large and most users never read a code.
    const { default: jsQR } = await import('jsqr');
    const code = jsQR(context.getImageData(0, 0, width, height).data, width, height);
    if (!code) return [];
    const { topLeftCorner, topRightCorner, bottomRightCorner, bottomLeftCorner } = code.location;
    return [
      {
        format: 'qr_code',
        rawValue: code.data,
        boundingBox: new DOMRect(topLeftCorner.x, topLeftCorner.y),
        cornerPoints: [topLeftCorner, topRightCorner, bottomRightCorner, bottomLeftCorner],
      },
    ];
  }
}

if (!('BarcodeDetector' in globalThis)) Object.assign(globalThis, { BarcodeDetector: QrReader });
