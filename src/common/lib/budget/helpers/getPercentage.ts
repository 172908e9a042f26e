export const getRoundedPercentage = (
  numerator: number,
  denominator: number | null | undefined,
): number => (denominator ? Math.round((numerator * 100) / denominator) : 0);

type GetPercentage = {
  (
    numerator: number,
    denominator: number | null | undefined,
    includeSymbol?: false,
    abs?: boolean,
  ): number;
  (
    numerator: number,
    denominator: number | null | undefined,
    includeSymbol: true,
    abs?: boolean,
  ): string;
};

/** A whole number, or its text with the percent sign. */
export const getPercentage = ((numerator, denominator, includeSymbol = false, abs = false) => {
  const rounded = getRoundedPercentage(numerator, denominator);
  const percentage = abs ? Math.abs(rounded) : rounded;
  return includeSymbol ? `${percentage}%` : percentage;
}) as GetPercentage;
