/** The empty text for 0, which stands for no choice. */
export const getStringFromNumber = (value?: number | string | null): string =>
  value ? String(value) : '';

/** Forms take the point alone, whatever the region. */
export const getDecimalPointNumericString = (text: string): string => text;

export const beyondTwoDecimalPlaces = (value: number | string): boolean => {
  const [, decimals = ''] = String(value).split(/[.,]/);
  return decimals.length > 2;
};
