/** Adds the amount to red, green and blue of a colour of six hexadecimal digits. */
export function lightenDarkenColor(color: string, amount: number): string {
  const [, hash = '', digits = ''] = /^(#?)(.*)$/.exec(color) ?? [];
  const rgb = Number.parseInt(digits, 16);
  const channels = [rgb >> 16, (rgb >> 8) & 0xff, rgb & 0xff].map((channel) =>
    Math.min(255, Math.max(0, channel + amount))
      .toString(16)
      .padStart(2, '0'),
  );
  return hash + channels.join('');
}
