import { fireEvent } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { ScheduleRow } from '@/common/dunavo/Data/useScheduleRows';
import { renderInKit } from '@/ui/testing/renderInKit';
import HolidayItem from './HolidayItem';

const row = { type: 'person', id: 'person-7' } as ScheduleRow;

const renderHoliday = (place: { dayWidth: number; suvSingleDay?: string }, x?: number, w = 1) => {
  const onNonWorkDayClick = vi.fn();
  const onCellEvent = vi.fn();
  const { container } = renderInKit(
    // biome-ignore lint/a11y/noStaticElementInteractions: stands for the cell
    // biome-ignore lint/a11y/useKeyWithClickEvents: as above
    <div onMouseDown={onCellEvent} onClick={onCellEvent}>
      <HolidayItem {...place} item={{ x, w }} row={row} actions={{ onNonWorkDayClick }} />
    </div>,
  );
  const marker = container.firstElementChild?.firstElementChild as HTMLElement;
  return { marker, onNonWorkDayClick, onCellEvent };
};

test('covers its days in the grid, and the whole panel in a single day', () => {
  const grid = renderHoliday({ dayWidth: 90 }, 1, 3).marker;
  expect(grid.style).toMatchObject({ left: '91px', width: '269px', top: '-1px' });
  const panel = renderHoliday({ dayWidth: 320, suvSingleDay: '2024-05-15' }).marker;
  expect(panel.style).toMatchObject({ left: '1px', width: '319px', top: '0px' });
});

test('a press and its release tell the host once; the cell hears of neither', () => {
  const place = { dayWidth: 320, suvSingleDay: '2024-05-15' };
  const { marker, onNonWorkDayClick, onCellEvent } = renderHoliday(place);
  fireEvent.mouseDown(marker, { button: 2 });
  fireEvent.mouseUp(marker, { button: 2 });
  expect(onNonWorkDayClick).not.toHaveBeenCalled();

  fireEvent.mouseDown(marker);
  fireEvent.mouseUp(marker);
  fireEvent.mouseUp(marker);
  fireEvent.click(marker);
  expect(onNonWorkDayClick.mock.calls).toEqual([
    [expect.objectContaining({ type: 'mouseup' }), row, '2024-05-15'],
  ]);
  expect(onCellEvent).not.toHaveBeenCalled();
});
