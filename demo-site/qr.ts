import encodeQR from 'qr'

/** An SVG on a white background, so that the code can be scanned on dark pages, too. */
export const drawQr = (text: string): string =>
  encodeQR(text, 'svg', { border: 4 })
    .replace('<svg ', '<svg width="328" height="328" shape-rendering="crispEdges" ')
    .replace('<path ', '<rect width="100%" height="100%" fill="#fff"/><path ')
