/** `min` and `max` are the lightness of the darkest and the lightest of the `total` steps. */
export const config = {
  settings: { total: 12, min: 0.2, max: 0.99, maxContrastLcRatio: 90 },
} as const;
