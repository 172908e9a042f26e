import { animated } from '@/ui/icons/essentials/IconSpinner.css';

/**
 * For those who ask for less motion: all is at once where it would have moved to. Spinners fade in
 * and out instead of turning, so that work under way still shows.
 */
export const StillStyle = `
  @media (prefers-reduced-motion: reduce) {
    *,
    ::before,
    ::after {
      /* Not nothing: some wait for an animation's end. */
      animation-duration: 1ms !important;
      animation-delay: 0s !important;
      animation-iteration-count: 1 !important;
      transition-duration: 0s !important;
      transition-delay: 0s !important;
      scroll-behavior: auto !important;
    }
    #loader,
    svg.${animated} {
      animation: breathe 1.6s ease-in-out infinite !important;
    }
  }
  @keyframes breathe {
    50% {
      opacity: 0.3;
    }
  }
`;
