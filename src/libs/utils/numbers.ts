type Operand = number | string | boolean | null | undefined;

/** To hundredths, halves up. */
export function cutDecimalValues(value: number): number {
  // Adding 0 turns a negative zero, which would be shown as "-0", into 0.
  return Math.round(value * 100) / 100 + 0;
}

export function sumOperation(a: Operand, b: Operand): number {
  return cutDecimalValues(Number(a) + Number(b));
}

export function subtractOperation(a: Operand, b: Operand): number {
  return cutDecimalValues(Number(a) - Number(b));
}

export function multiplyOperation(a: Operand, b: Operand): number {
  return cutDecimalValues(Number(a) * Number(b));
}

export function divisionOperation(a: Operand, b: Operand): number {
  return cutDecimalValues(Number(a) / Number(b));
}
