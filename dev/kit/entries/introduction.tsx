/*
 * Shows the three slides of the introduction side by side, each in its own window frame with the
 * progress and the buttons below. Still stands in for the owner of the steps: it keeps the current
 * step and hands it on through OnboardingContext.
 */
import { type ReactNode, useState } from 'react';
import { noop } from '@/libs/utils/noop';
import { Bottom } from '@/page/components/TimerSingleDayView/Onboarding/Bottom';
import { EditingYourTime } from '@/page/components/TimerSingleDayView/Onboarding/EditingYourTime';
import { OnboardingContext } from '@/page/components/TimerSingleDayView/Onboarding/OnboardingContext';
import { Progress } from '@/page/components/TimerSingleDayView/Onboarding/Progress';
import { TasksList } from '@/page/components/TimerSingleDayView/Onboarding/TasksList';
import { TimerEntries } from '@/page/components/TimerSingleDayView/Onboarding/TimerEntries';
import type { Entry } from '../Entry';
import { WindowFrame } from '../WindowFrame';

/**
 * The slide sits outside the context and is set by the children, so a step forward or back changes
 * Progress and Bottom but not the slide. In a browser window 1200 px wide the slide's middle is at
 * 600, and the margin of 160 - 600 = -440 px brings it to 160.
 */
const Still = ({ at, children }: { at: number; children: ReactNode }) => {
  // Steps count from 0, so the three slides start at 0, 1 and 2, and steps: 3 has to match their
  // number.
  const [step, setStep] = useState(at);
  const toPrev = () => setStep(step - 1);
  const toNext = () => setStep(step + 1);
  return (
    <WindowFrame>
      {/* The slide is as wide as the browser's window: its middle is brought into this one's. */}
      <div style={{ marginLeft: 'calc(160px - 50vw)' }}>{children}</div>
      <OnboardingContext value={{ steps: 3, step, toPrev, toNext, finishOnboarding: noop }}>
        <Progress />
        <Bottom />
      </OnboardingContext>
    </WindowFrame>
  );
};

export default {
  title: 'First-run introduction',
  group: 'Screens',
  isAlwaysLight: true,
  overflowsBecause: 'the slides are made for the whole of a small window',
  states: {
    slides: [
      <Still key="tasks" at={0}>
        <TasksList />
      </Still>,
      <Still key="entries" at={1}>
        <TimerEntries />
      </Still>,
      <Still key="editing" at={2}>
        <EditingYourTime />
      </Still>,
    ],
  },
} satisfies Entry;
