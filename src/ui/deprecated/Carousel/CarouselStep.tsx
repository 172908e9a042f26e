import { type ComponentType, useRef } from 'react';
import { CSSTransition } from 'react-transition-group';
import { DURATION, StyledStep } from './styles';

export type StepProps = {
  /** Asks for the step after this one. */
  next: () => void;
};

type CarouselStepProps = StepProps & {
  step: ComponentType<StepProps>;
  isCurrent: boolean;
  /** How the classes of its transition begin. */
  transition: string;
};

/** Stays until it has left. */
export const CarouselStep = ({ step: Step, isCurrent, transition, next }: CarouselStepProps) => {
  const box = useRef<HTMLDivElement>(null);
  return (
    <CSSTransition
      nodeRef={box}
      in={isCurrent}
      timeout={DURATION}
      classNames={transition}
      mountOnEnter
      unmountOnExit
    >
      <StyledStep ref={box}>
        <Step next={next} />
      </StyledStep>
    </CSSTransition>
  );
};
