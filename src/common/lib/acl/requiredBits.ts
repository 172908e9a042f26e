/** Whether `current` has every bit that is set in `required`. */
export const checkMatchRequiredBits = (current: number, required: number): boolean =>
  (required & ~current) === 0;

export const checkHasRequiredBit = (current: number, index: number): boolean =>
  ((current >>> index) & 1) === 1;
