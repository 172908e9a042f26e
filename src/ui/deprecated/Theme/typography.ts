const textStyle = (size: number, lineHeight: number, letterSpacing = '-0.3px') => `
  font-weight: 500;
  font-size: ${size}px;
  line-height: ${lineHeight}px;
  letter-spacing: ${letterSpacing};
`;

/** Fragments for the rules of styled components. */
export const typography = {
  antialias: `
  -webkit-font-smoothing: antialiased;
  -moz-osx-font-smoothing: grayscale;
  text-rendering: optimizeLegibility;
`,
  text: {
    small: textStyle(12, 17, '0'),
    medium: textStyle(18, 24),
    large: textStyle(20, 34),
    // The design's 28px would cut the tails off letters such as "g".
    xl: textStyle(24, 34),
  },
};
