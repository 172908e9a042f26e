import type { ReactNode } from 'react';
import { illustration, introduction, text, title } from './onboarding.css';

interface IntroductionSlideProps {
  heading: string;
  children: string;
  drawing: ReactNode;
  /** In pixels, below the place where drawings stand. */
  drawingOffset?: number;
}

export const IntroductionSlide = ({
  heading,
  children,
  drawing,
  drawingOffset = 0,
}: IntroductionSlideProps) => (
  <section className={introduction}>
    <div className={illustration} style={{ paddingBottom: 30 - drawingOffset }}>
      {drawing}
    </div>
    <h1 className={title}>{heading}</h1>
    <h3 className={text}>{children}</h3>
  </section>
);
