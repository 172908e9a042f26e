const toHex = (component: number | string) =>
  Number.parseInt(String(component), 10).toString(16).padStart(2, '0');

export const rgbToHex = ([red, green, blue]: readonly [
  red: number | string,
  green: number | string,
  blue: number | string,
]): string => `#${toHex(red)}${toHex(green)}${toHex(blue)}`;
