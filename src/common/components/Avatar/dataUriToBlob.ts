/**
 * Turns a data URL into a Blob: the header picks the decoding and the type, the data becomes one
 * character per byte.
 */
const decodePercents = (text: string) =>
  text.replace(/%([\da-f]{2})/gi, (_, code: string) =>
    String.fromCharCode(Number.parseInt(code, 16)),
  );

/** For a data URL such as a canvas makes. */
const dataURItoBlob = (dataUrl: string): Blob => {
  const [header = '', data = ''] = dataUrl.split(',');
  const characters = header.includes('base64') ? atob(data) : decodePercents(data);
  const type = /:([^;]*)/.exec(header)?.[1];
  // Character codes become bytes, so `%89` ends as 0x89.
  return new Blob([Uint8Array.from(characters, (each) => each.charCodeAt(0))], { type });
};

export default dataURItoBlob;
