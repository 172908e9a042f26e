import { type ReactNode, useId } from 'react';

/** Lifts what it holds off the ground by a soft shadow. */
export const Raised = ({ children }: { children: ReactNode }) => {
  const shadow = useId();
  return (
    <>
      <filter id={shadow} x="-40%" y="-80%" width="180%" height="300%">
        <feDropShadow dx="0" dy="5" stdDeviation="5" floodColor="#091E42" floodOpacity="0.14" />
      </filter>
      <g filter={`url(#${shadow})`}>{children}</g>
    </>
  );
};
