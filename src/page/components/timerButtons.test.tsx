import { screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { expect, test, vi } from 'vitest';
import { renderInKit } from '@/ui/testing/renderInKit';
import { TimerInfoButton } from './TimerInfoButton';
import { TimerStateButton } from './TimerStateButton';

const setUp = () => {
  const heard: string[] = [];
  const draw = (props: Partial<ComponentProps<typeof TimerStateButton>>) => (
    // biome-ignore lint/a11y/noStaticElementInteractions: only listens
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div onClick={() => heard.push('card')}>
      <TimerStateButton
        isActive={false}
        settledCommands={0}
        onStart={() => heard.push('start')}
        onStop={() => heard.push('stop')}
        {...props}
      />
    </div>
  );
  const { user, rerender } = renderInKit(draw({}));
  const show = (props: Parameters<typeof draw>[0]) => rerender(draw(props));
  const press = async () => {
    await user.dblClick(screen.getByRole('button'));
    return heard.splice(0);
  };
  return { show, press };
};

test('a press counts once until it has had its effect or has failed', async () => {
  const { show, press } = setUp();
  expect(await press()).toEqual(['start']);
  show({ isExtended: true });
  expect(await press()).toEqual([]);
  show({ settledCommands: 1 });
  expect(await press()).toEqual(['start']);
  show({ settledCommands: 1, isActive: true });
  expect(await press()).toEqual(['stop']);
});

test.each([false, true])(
  'a locked one does nothing, whether its timer runs: %s',
  async (isActive) => {
    const { show, press } = setUp();
    show({ isLocked: true, isActive });
    expect(await press()).toEqual([]);
  },
);

test.each([
  ['#FFFFFF', 'rgba(0, 0, 0, 0.5)'],
  ['#8290AA', '#8290AA'],
])('the info mark shows on %s', (color, background) => {
  renderInKit(<TimerInfoButton color={color} onClick={vi.fn()} />);
  expect(screen.getByRole('button').style.background).toBe(background);
});
