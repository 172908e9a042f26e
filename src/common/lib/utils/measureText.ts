/** Advance widths as fractions of the font size, and the characters that have them. */
const WIDTHS: readonly (readonly [number, string])[] = [
  [0.190625, "'"],
  [0.221875, 'il'],
  [0.240625, 'j'],
  [0.259375, '|'],
  [0.2765625, '!,.:;I[]ft'],
  [0.2796875, ' '],
  [0.3015625, '/'],
  [0.3328125, '()-`r'],
  [0.353125, '}'],
  [0.3546875, '"\\{'],
  [0.3890625, '*'],
  [0.4765625, '^'],
  [0.5, 'Jcksvxyz'],
  [0.5546875, '#$0123456789?L_abdeghnopqu'],
  [0.5828125, '+='],
  [0.584375, '<>'],
  [0.5890625, '~'],
  [0.609375, 'FTZ'],
  [0.665625, '&ABEKPSVXY'],
  [0.721875, 'CDHNRUw'],
  [0.7765625, 'GOQ'],
  [0.8328125, 'Mm'],
  [0.8890625, '%'],
  [0.94375, 'W'],
  [1.0140625, '@'],
];
const DEFAULT_WIDTH = 0.5279276315789471;

/** By character code; control characters take no room. */
const widthsByCode = new Array<number>(127).fill(0);
for (const [width, characters] of WIDTHS) {
  for (const character of characters) widthsByCode[character.charCodeAt(0)] = width;
}

/** The width that one line of the text is likely to take, without a look at the page's layout. */
export const measureText = (text: string, fontSize: number): number => {
  let width = 0;
  for (const character of text) {
    width += widthsByCode[character.charCodeAt(0)] ?? DEFAULT_WIDTH;
  }
  return width * fontSize;
};
