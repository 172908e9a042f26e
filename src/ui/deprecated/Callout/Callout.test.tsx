/*
 * Runs the callout on fake timers against a small page whose buttons carry the anchor names, and
 * checks where it stands, when it reports closing and when it draws nothing.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { expect, it, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { Callout } from '.';

/**
 * No button is named `gone`, and `tour-step-2` is drawn after `other`, so this list and the page
 * run in different orders.
 */
const ANCHORS: ComponentProps<typeof Callout>['anchorData'] = {
  anchors: [
    { id: 'gone' },
    { id: 'tour', config: { position: 'bottom', alignment: 'start' } },
    { id: 'other' },
  ],
};

type PageProps = ComponentProps<typeof Callout> & { steps?: string[] };

const Page = ({ steps = ['other', 'tour-step-2'], ...props }: PageProps) => (
  <>
    {steps.map((step) => (
      <button key={step} type="button" data-callout-id={step} />
    ))}
    <Callout anchorData={ANCHORS} {...props}>
      <Callout.Content>The new week</Callout.Content>
    </Callout>
  </>
);

/**
 * `void` drops the return value, so `act` takes the callback as a synchronous one.
 */
const wait = (ms: number) => act(() => void vi.advanceTimersByTime(ms));

it('points at the first of its anchors that the page shows, once it is there', () => {
  vi.useFakeTimers();
  renderInKit(<Page visible />);
  const bubble = screen.getByText('The new week').parentElement;
  expect(bubble?.parentElement).toBe(document.body);
  // 4 px of air around the anchor, which has no size here, and 20 to the arrow's side.
  expect(bubble?.style).toMatchObject({ top: '24px', left: '-4px' });
});

it('says that it was left by a press outside, and again when it has gone', () => {
  vi.useFakeTimers();
  const onClose = vi.fn();
  const { rerender } = renderInKit(<Page visible onClose={onClose} />);
  wait(1000);
  fireEvent.mouseDown(screen.getByText('The new week'));
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.mouseDown(document.body);
  expect(onClose).toHaveBeenCalledTimes(1);

  rerender(<Page visible={false} onClose={onClose} />);
  // The exit lasts 1000 ms. At 999 the bubble still has its exit class and no second call was
  // made; the last millisecond removes it and brings that call.
  wait(999);
  expect(screen.getByText('The new week').parentElement?.className).toContain('exit-active');
  expect(onClose).toHaveBeenCalledTimes(1);
  wait(1);
  expect(screen.queryByText('The new week')).toBeNull();
  expect(onClose).toHaveBeenCalledTimes(2);
});

it('draws nothing without an anchor', () => {
  vi.useFakeTimers();
  // No steps means no button with a `data-callout-id`, thus nothing to point at.
  renderInKit(<Page visible steps={[]} />);
  wait(1000);
  expect(screen.queryByText('The new week')).toBeNull();
});
