/**
 * Numeric tag types with their union type, and a default colour written with its number sign.
 */
export const TAG_TYPE = {
  PROJECT: 1,
  PEOPLE: 2,
} as const;
export type TagType = (typeof TAG_TYPE)[keyof typeof TAG_TYPE];

export const DEFAULT_TAG_COLOR = '#E7E5EB';
