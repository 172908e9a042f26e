/*
 * Holds the sizes an avatar can have and turns a size key into the CSS for its box and type. An
 * unknown key yields no CSS at all.
 */
import { css } from 'styled-components';

/** By size key: the circle's side and its type, in pixels. */
export const AVATAR_SIZES = {
  xl: { width: 200, fontSize: 48, fontWeight: 700 },
  lg: { width: 80, fontSize: 34, fontWeight: 700 },
  md: { width: 60, fontSize: 26, fontWeight: 600 },
  mobile: { width: 50, fontSize: 18, fontWeight: 600 },
  sm: { width: 40, fontSize: 18, fontWeight: 600 },
  sm2: {
    width: 32,
    styles: css`
      width: 32px;
      height: 32px;
      font-size: 14px;
      font-style: normal;
      font-weight: 500;
      line-height: 20px;
      letter-spacing: 1px;
      text-align: center;
    `,
  },
  s: { width: 35, fontSize: 14, fontWeight: 500 },
  xs: { width: 24, fontSize: 11, fontWeight: 600 },
};

export type AvatarSize = keyof typeof AVATAR_SIZES;

export const getAvatarSizeStyles = ({ size }: { size: AvatarSize }) => {
  // Names of sizes also come from callers that aren't typed.
  if (!Object.hasOwn(AVATAR_SIZES, size)) return undefined;
  const row = AVATAR_SIZES[size];
  // A row with `styles` of its own, such as `sm2`, skips the formula below.
  if ('styles' in row) return row.styles;
  // For `md` this is a box of 60 by 60 px whose 60 px line height centres one line of 26 px type.
  return css`
    width: ${row.width}px;
    height: ${row.width}px;
    font-size: ${row.fontSize}px;
    font-weight: ${row.fontWeight};
    line-height: ${row.width}px;
  `;
};
