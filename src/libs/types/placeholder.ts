/**
 * Numeric kinds of placeholder; `Legacy` is 0, so a truthiness test misses it.
 */
export enum Placeholder {
  Legacy = 0,
  New = 1,
}
