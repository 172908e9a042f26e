/**
 * Names the tooltip's looks; the keys have to match the recipe's colour variants.
 */
export const TooltipVariants = {
  default: 'default',
  error: 'error',
  learn: 'learn',
  success: 'success',
  warning: 'warning',
} as const;

export type TooltipVariant = keyof typeof TooltipVariants;
