import encodeQR from 'qr'

/** A QR code as a picture: black on white, whatever it stands on. */
export const drawQr = (text: string): string =>
  encodeQR(text, 'svg', { border: 4 })
    .replace('<svg ', '<svg width="328" height="328" shape-rendering="crispEdges" ')
    .replace('<path ', '<rect width="100%" height="100%" fill="#fff"/><path ')
