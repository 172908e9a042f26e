import { type ReactNode, useMemo, useState } from 'react';
import { useTimerAppDispatchStrict, useTimerAppSelectorStrict } from '../../../store';
import { setOnboardingCompleted } from '../../../store/actions/onboarding';
import { Bottom } from './Bottom';
import { EditingYourTime } from './EditingYourTime';
import { Inner } from './Inner';
import { OnboardingContext } from './OnboardingContext';
import { frame } from './onboarding.css';
import { Progress } from './Progress';
import { Slide } from './Slide';
import { TasksList } from './TasksList';
import { TimerEntries } from './TimerEntries';

const STEPS = 3;

const Introduction = ({ children }: { children: ReactNode }) => {
  const dispatch = useTimerAppDispatchStrict();
  const [step, setStep] = useState(0);
  const value = useMemo(
    () => ({
      steps: STEPS,
      step,
      toPrev: () => setStep(step - 1),
      toNext: () => setStep(step + 1),
      finishOnboarding: () => void dispatch(setOnboardingCompleted()),
    }),
    [step, dispatch],
  );

  return (
    <div className={frame}>
      <OnboardingContext value={value}>
        <Inner>
          <Slide isShown={step === 0}>
            <TasksList />
          </Slide>
          <Slide isShown={step === 1}>
            <TimerEntries />
          </Slide>
          <Slide isShown={step === 2}>
            <EditingYourTime />
          </Slide>
          <Slide isShown={step === STEPS}>{children}</Slide>
        </Inner>
        {step < STEPS && (
          <>
            <Progress />
            <Bottom />
          </>
        )}
      </OnboardingContext>
    </div>
  );
};

/** Stands before a screen until the account has seen the introduction to its end. */
export const Onboarding = ({ children }: { children: ReactNode }) => {
  const isCompleted = useTimerAppSelectorStrict(({ onboarding }) => onboarding.completed);
  return isCompleted ? children : <Introduction>{children}</Introduction>;
};
