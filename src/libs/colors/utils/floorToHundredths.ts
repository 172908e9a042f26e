/**
 * Rounds down to two decimals; without the added epsilon, 0.29 would become 0.28.
 */
export const floorToHundredths = (value: number): number =>
  Math.floor((value + Number.EPSILON) * 100) / 100;
