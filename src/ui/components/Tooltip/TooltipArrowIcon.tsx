/**
 * Draws an open chevron pointing down, coloured by the class it's given.
 */
export const TooltipArrowIcon = ({ className = '' }: { className?: string }) => (
  <svg aria-hidden className={className} width="13" height="10" viewBox="0 0 13 10" fill="none">
    <path d="M11.5 1L6.5 8.5L1.5 1" strokeLinecap="round" />
  </svg>
);
