/*
 * Checks the dots, the requests for another step and the classes during a change of steps. The
 * current step comes from props in each test, so a press shows up only as a call to the owner.
 */
import { act, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import Carousel from '.';

type Props = ComponentProps<typeof Carousel>;

/**
 * A press on a step's own button asks for the step after it.
 */
const STEPS = ['Plan', 'Work', 'Review', 'Share', 'Rest'].map(
  (title): NonNullable<Props['steps']>[number] =>
    ({ next }) => (
      <button type="button" onClick={next}>
        {title}
      </button>
    ),
);

const countDots = () => screen.queryAllByRole('button', { name: /^Step/ }).length;

// Dots need more than one step, a `dots` above 1 and a current step below it: index 2 of 3 draws
// 3, index 3 none. With 9 asked for, the 5 steps set the limit.
test.each<[number, Props]>([
  [5, { currentStep: 4 }],
  [3, { currentStep: 2, dots: 3 }],
  [0, { currentStep: 3, dots: 3 }],
  [0, { currentStep: 0, dots: 1 }],
  [0, { currentStep: 0, steps: STEPS.slice(0, 1) }],
  [0, { currentStep: 5 }],
  [5, { currentStep: 0, dots: 9 }],
])('draws %i dots for %o', (count, props) => {
  renderInKit(<Carousel steps={STEPS} {...props} />);
  expect(countDots()).toBe(count);
});

test('asks its owner for other steps', async () => {
  const onStepChange = vi.fn();
  const props = { steps: STEPS, currentStep: 4, onStepChange };
  const { user, rerender } = renderInKit(<Carousel {...props} />);
  for (const name of ['Step 2', 'Step 5', 'Rest']) {
    await user.click(screen.getByRole('button', { name }));
  }
  // Dots pass their index, so `Step 2` gives 1. `Rest` is the step at index 4 and asks for 5, one
  // past the end.
  expect(onStepChange.mock.calls).toEqual([[1], [4], [5]]);

  rerender(<Carousel {...props} disableManualNavigation />);
  await user.click(screen.getByRole('button', { name: 'Step 2' }));
  expect(onStepChange).toHaveBeenCalledTimes(3);
});

test('both steps move the same way, then the old one is gone', () => {
  vi.useFakeTimers();
  const { rerender } = renderInKit(<Carousel steps={STEPS} currentStep={2} animation="slide" />);
  const getClasses = (title: string) => screen.getByText(title).parentElement?.className;
  expect(getClasses('Review')).not.toContain('step-');

  // Going from index 2 to 0 is `right`, back to 2 is `left`; the leaving step takes the new
  // direction too.
  for (const [from, to, step, way] of [
    ['Review', 'Plan', 0, 'right'],
    ['Plan', 'Review', 2, 'left'],
  ] as const) {
    rerender(<Carousel steps={STEPS} currentStep={step} animation="slide" />);
    expect(getClasses(to)).toContain(`step-${way}-enter step-${way}-enter-active`);
    expect(getClasses(from)).toContain(`step-${way}-exit step-${way}-exit-active`);
    act(() => vi.advanceTimersByTime(400));
    expect(getClasses(to)).not.toContain('active');
    expect(screen.queryByText(from)).toBeNull();
  }
});
