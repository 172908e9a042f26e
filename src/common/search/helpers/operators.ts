type MaybeText = string | null | undefined;

export const OPERATOR_PRIMITIVES: ReadonlySet<string> = new Set(['-', '+', '|']);

/** Up to two operator characters at the start of the text. */
export const getOperator = (value: string): string => {
  const [first = '', second = ''] = value.slice(0, 2);
  if (!OPERATOR_PRIMITIVES.has(first)) return '';
  return OPERATOR_PRIMITIVES.has(second) ? first + second : first;
};

/** For an operator, not for a value that may begin with one. */
export const isOp = (input: MaybeText, op: MaybeText): boolean =>
  Boolean(input && op && getOperator(input).includes(op));

export const isAnd = (input: MaybeText): boolean => isOp(input, '+');

export const isNot = (input: MaybeText): boolean => isOp(input, '-');

export const isOr = (input: MaybeText): boolean => isOp(input, '|');
