/**
 * What the camera view asks for codes. Where the browser has no reader of its own, the view would load one from
 * somewhere on the internet.
 */
class QrReader {
  private readonly canvas = document.createElement('canvas');

  async detect(picture: ImageBitmap) {
    const { width, height } = picture;
    Object.assign(this.canvas, { width, height });
    const context = this.canvas.getContext('2d', { willReadFrequently: true });
    if (!context) return [];
    context.drawImage(picture, 0, 0);
    // Large, and most users never read a code.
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
