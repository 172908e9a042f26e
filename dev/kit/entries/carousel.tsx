/*
 * Shows the older carousel with steps, animations and dots of several kinds. The carousel doesn't
 * keep its own place: Tour holds the step, passes it down and takes the next one from
 * `onStepChange`.
 */
import { type ComponentProps, useState } from 'react';
import { Button } from '@/ui/deprecated/Button';
import Carousel from '@/ui/deprecated/Carousel';
import type { Entry } from '../Entry';

/**
 * Each step is called with the way onwards, so its own button can lead to the next one.
 */
type StepProps = { next: () => void };

const Page = ({ title, text, next }: StepProps & Record<'title' | 'text', string>) => (
  <div style={{ display: 'grid', gap: 12, justifyItems: 'center', textAlign: 'center' }}>
    <strong>{title}</strong>
    <span>{text}</span>
    <Button size="small" onClick={next}>
      Next
    </Button>
  </div>
);

const STEPS = [
  ({ next }: StepProps) => (
    <Page title="Plan" text="What is yours this week stands in your day." next={next} />
  ),
  ({ next }: StepProps) => (
    <Page title="Work" text="Start a timer, and the time logs itself." next={next} />
  ),
  ({ next }: StepProps) => (
    <Page title="Review" text="Correct what the timer couldn’t know." next={next} />
  ),
];

/**
 * The two props that Tour supplies itself can't be passed from outside.
 */
type Props = Omit<ComponentProps<typeof Carousel>, 'currentStep' | 'onStepChange'> & {
  start?: number;
};

/**
 * `start` counts for the first render only. The remainder leads from the end back to the
 * beginning: of three steps, 3 becomes 0, and with a single step 1 does too. The list mustn't be
 * empty.
 */
const Tour = ({ steps = STEPS, start = 0, ...rest }: Props) => {
  const [step, setStep] = useState(start);
  return (
    <div style={{ width: 320, height: 132 }}>
      <Carousel
        {...rest}
        steps={steps}
        currentStep={step}
        onStepChange={(next) => setStep(next % steps.length)}
      />
    </div>
  );
};

/**
 * Steps count from 0, so a start of 2 is the third step, one more than two dots can mark.
 */
export default {
  title: 'Carousel',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    slides: <Tour animation="slide" />,
    fades: <Tour start={1} />,
    'dots that only tell': <Tour start={2} disableManualNavigation />,
    'past the last dot': <Tour start={2} dots={2} />,
    'one step': <Tour steps={STEPS.slice(0, 1)} />,
  },
} satisfies Entry;
