import { colors } from './theme';

export const TavroLogo = () => (
  <svg width="94" height="28" viewBox="0 0 94 28" role="img" aria-label="Tavro">
    <rect width="28" height="28" rx="7" fill={colors.blue} />
    <g fill="none" stroke={colors.surface0} strokeWidth="2" strokeLinecap="round">
      <circle cx="14" cy="14" r="8" />
      <path d="M14 9.5V14h3" strokeLinejoin="round" />
    </g>
    <text x="36" y="21" fill={colors.dark} fontSize="21" fontWeight="700" letterSpacing="-0.5">
      Tavro
    </text>
  </svg>
);
