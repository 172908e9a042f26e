import { act, fireEvent, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { AccountType } from '@/libs/constants/accounts';
import { renderInKit } from '@/ui/testing/renderInKit';
import { itemActions, itemRecords, makeStatusItem } from '../../../testing/entityItems';
import StatusItem, { getTooltipContent } from './StatusItem';
import { baseLayer, bottomHoverTooltipSection } from './statusItem.css';

/**
 * `changes` are spread last and win over the defaults. The returned item is the default one, even
 * if a case passes another.
 */
const renderStatus = (changes: Partial<Parameters<typeof StatusItem>[0]> = {}) => {
  const pressCell = vi.fn();
  const item = makeStatusItem({}, { x: 2 });
  const { container } = renderInKit(
    // biome-ignore lint/a11y/noStaticElementInteractions: stands for the cell
    <div onMouseDown={pressCell}>
      <StatusItem
        {...{ item, dayWidth: 90, user: itemRecords.user }}
        actions={itemActions}
        {...changes}
      />
    </div>,
  );
  return { item, pressCell, marker: container.getElementsByClassName(baseLayer)[0] as HTMLElement };
};

it('ends a pixel before its day does', () => {
  // The day at x = 2 ends at (2 + 1) * 90 = 270; less the 1 px gap and the marker's 20 px, that is
  // 249.
  expect(renderStatus().marker.style.left).toBe('249px');
});

it('opens on a press and release of the main button, and never presses the cell', () => {
  const onItemClick = vi.fn();
  const { marker, item, pressCell } = renderStatus({ actions: { ...itemActions, onItemClick } });
  // A release without a press, and a press of another button, must open nothing.
  fireEvent.mouseUp(marker);
  fireEvent.mouseDown(marker, { button: 2 });
  fireEvent.mouseUp(marker, { button: 2 });
  expect(onItemClick).not.toHaveBeenCalled();
  fireEvent.mouseDown(marker);
  fireEvent.mouseUp(marker);
  // The second release has no press of its own, so the count has to stay at one.
  fireEvent.mouseUp(marker);
  expect(onItemClick).toHaveBeenCalledExactlyOnceWith(item);
  expect(pressCell).not.toHaveBeenCalled();
});

it.each([
  [AccountType.Admin, 'bottom'],
  [AccountType.Member, 'top'],
])('shows its name to an account of type %i at the %s', (account_type_id, side) => {
  // Installed before rendering, so that the tooltip's timer is a fake one.
  vi.useFakeTimers();
  const { marker } = renderStatus({ user: { account_type_id } });
  fireEvent.pointerMove(marker, { pointerType: 'mouse' });
  act(() => vi.advanceTimersByTime(250));
  const tooltip = screen.getByRole('tooltip');
  // The heading 'Status' and the name 'Remote' are neighbours in the DOM, so their text runs
  // together.
  expect(tooltip.textContent).toBe('StatusRemote');
  expect(tooltip.closest('[data-side]')?.getAttribute('data-side')).toBe(side);
});

it('opens no tooltip where the host has none', () => {
  vi.useFakeTimers();
  const actions = { ...itemActions, isItemTooltipEnabled: () => false };
  fireEvent.pointerMove(renderStatus({ actions }).marker, { pointerType: 'mouse' });
  // Waits as long as the case in which the tooltip does open; a shorter wait would prove nothing.
  act(() => vi.advanceTimersByTime(250));
  expect(screen.queryByRole('tooltip')).toBeNull();
});

// A name of its own wins, an empty one gives way to the type's name, and with neither the section
// stays empty.
it.each([
  [{ status_name: 'At the fair' }, 'At the fair'],
  [{ status_name: '' }, 'Remote'],
  [{ status_type_name: undefined }, ''],
])('is named %j: "%s"', (fields, name) => {
  const { container } = renderInKit(getTooltipContent(makeStatusItem(fields)));
  expect(container.getElementsByClassName(bottomHoverTooltipSection)[0]?.textContent).toBe(name);
});
