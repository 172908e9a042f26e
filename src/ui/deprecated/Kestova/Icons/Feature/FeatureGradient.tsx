interface FeatureGradientProps {
  id: string;
  /** Runs over a smaller drawing. */
  isShort?: boolean;
}

/** From teal at the upper left to blue at the lower right, in units of the illustration. */
export function FeatureGradient({ id, isShort }: FeatureGradientProps) {
  const [x1, y1, x2, y2] = isShort
    ? [17.09, 18.081, 35.691, 36.123]
    : [15.189, 15.108, 38.254, 41.655];
  return (
    <linearGradient id={id} x1={x1} y1={y1} x2={x2} y2={y2} gradientUnits="userSpaceOnUse">
      <stop stopColor="#5DD0CE" />
      <stop offset="1" stopColor="#1B7CEF" />
    </linearGradient>
  );
}
