import type { ReactNode } from 'react';
import { slide } from './onboarding.css';
import { SLIDE_WIDTH } from './slideWidth';

interface SlideProps {
  children: ReactNode;
  /** The others are out of reach, of the keyboard too. */
  isShown: boolean;
}

export const Slide = ({ children, isShown }: SlideProps) => (
  <div className={slide} style={{ width: SLIDE_WIDTH }} inert={!isShown}>
    {children}
  </div>
);
