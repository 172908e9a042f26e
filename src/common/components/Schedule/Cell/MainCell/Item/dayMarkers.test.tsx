/*
 * Tests the markers that cover days in the schedule's grid: the box that each takes up, and which
 * mouse presses get through to the cell. Every marker is rendered inside a div that stands for the
 * cell, so a press that bubbles up is counted by `pressCell`, and one that the marker stops is
 * not.
 */
import { fireEvent } from '@testing-library/react';
import type { ReactElement } from 'react';
import { Provider } from 'react-redux';
import { expect, it, vi } from 'vitest';
import { createPersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { getPeople } from '@/common/selectors/people/people';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { renderInKit } from '@/ui/testing/renderInKit';
import { itemRecords, personRow } from '../../../testing/entityItems';
import { LockedDayItem } from './LockedDayItem';
import { NonWorkDayItem } from './NonWorkDayItem';
import { OneOffItem } from './OneOffItem';
import { OvertimeItem } from './OvertimeItem';

const DAY = '2024-05-08';
const store = createCompanyStore('Ines');

const renderMarker = (marker: ReactElement) => {
  const pressCell = vi.fn();
  const { container } = renderInKit(
    <Provider store={store}>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: stands for the cell */}
      <div onMouseDown={pressCell}>{marker}</div>
    </Provider>,
  );
  // The container's first child is the cell's div, and the marker is the first element in that.
  return { marker: container.firstElementChild?.firstElementChild as HTMLElement, pressCell };
};

/**
 * Shared by the whole module and not reset, so the counts below hold only while a single test
 * presses this marker.
 */
const actions = { onNonWorkDayClick: vi.fn() };
const nonWorkDay = { row: personRow, actions, item: { x: 0, w: 2 } };
const lockedDay = { row: personRow, reduxData: itemRecords };
const overtime = { item: { x: 1, w: 1 as const, y: 8 }, hourHeight: 16 };

// Boxes read as left, width, top and height. At 90px a day, x 3 starts at 3 * 90 + 1 = 271px and
// one day is 90 - 1 = 89px wide; overtime at y 8 with 16px an hour starts at 128px.
it.each([
  [<LockedDayItem key="" {...lockedDay} item={{ x: 3 }} dayWidth={90} />, '271px 89px -1px 101%'],
  [
    <LockedDayItem key="" {...lockedDay} item={{ x: 0 }} dayWidth={90} suvSingleDay={DAY} />,
    '1px calc(100% - 1px) 0px 100%',
  ],
  [<NonWorkDayItem key="" {...nonWorkDay} dayWidth={90} />, '1px 179px -1px 101%'],
  [<OneOffItem key="" item={{ x: 1, w: 1 }} dayWidth={90} />, '91px 89px -1px 100%'],
  [<OvertimeItem key="" {...overtime} dayWidth={90} />, '90px 90px 128px 1px'],
  [<OvertimeItem key="" {...overtime} dayWidth={90} suvSingleDay={DAY} />, '0px 100% 128px 0px'],
])('covers its days (%#)', (element, box) => {
  // A marker that sets no inline height is judged by its `bottom` instead.
  const { left, width, top, height, bottom } = renderMarker(element).marker.style;
  expect([left, width, top, height || bottom].join(' ')).toBe(box);
});

it.each([
  ['Anton', true],
  ['Priya', true],
  ['Ines', false],
])('lets %s press through a locked day: %s', (name, isAllowed) => {
  const { getState } = createCompanyStore(name);
  const user = getUser(getState());
  // The row is the user's own, so the three cases differ only in who is signed in.
  const person = getPeople(getState()).find(({ people_id }) => people_id === user.people_id);
  if (!person) throw new Error(`${name} has no row`);
  const { marker, pressCell } = renderMarker(
    <LockedDayItem
      row={createPersonRow(person, true)}
      reduxData={{ user }}
      item={{ x: 0 }}
      dayWidth={90}
    />,
  );
  fireEvent.mouseDown(marker);
  expect(pressCell).toHaveBeenCalledTimes(isAllowed ? 1 : 0);
});

it('asks about a day without work when it is pressed and let go, and never selects it', () => {
  const { marker, pressCell } = renderMarker(<NonWorkDayItem {...nonWorkDay} dayWidth={90} />);
  const click = (button: number) => {
    fireEvent.mouseDown(marker, { button });
    fireEvent.mouseUp(marker, { button });
  };
  // Letting go without having pressed here first, or pressing the right button, must not ask
  // anything.
  fireEvent.mouseUp(marker);
  click(2);
  expect(actions.onNonWorkDayClick).not.toHaveBeenCalled();
  click(0);
  // A second release without a new press must not ask again, hence exactly one call.
  fireEvent.mouseUp(marker);
  expect(actions.onNonWorkDayClick).toHaveBeenCalledExactlyOnceWith(
    expect.anything(),
    personRow,
    undefined,
  );
  expect(pressCell).not.toHaveBeenCalled();
});
