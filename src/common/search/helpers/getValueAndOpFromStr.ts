import { getOperator } from './operators';

type ValueAndOperator = { operator: string; val: string };

const LONE_PERCENT = /%(?![\da-f]{2})/gi;

/** Typed or stored text, such as "-design". */
export const getValueAndOpFromStr = (text: string): ValueAndOperator => {
  const operator = getOperator(text);
  return { operator, val: text.slice(operator.length) };
};

/** Makes a text decodable in which people left a "%" as it is. */
export const customEncodeString = (text: string): string => text.replace(LONE_PERCENT, '%25');

/**
 * The value of a page address stays encoded, so that its separators can be told from the commas
 * in it. Throws when the text is no UTF-8.
 */
export const getValueAndOpFromEncodedStr = (raw: string): ValueAndOperator => {
  const operator = getOperator(decodeURIComponent(customEncodeString(raw)));
  const prefix = [operator, encodeURIComponent(operator)].find((text) => raw.startsWith(text));
  return { operator, val: raw.slice(prefix?.length ?? 0) };
};
