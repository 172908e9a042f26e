import { act, fireEvent, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { Provider } from 'react-redux';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { createPersonRow } from '@/common/dunavo/Data/useScheduleRows/ScheduleRow';
import { requestEntranceAnimation } from '@/common/lib/animateEntrance';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { createCompanyStore } from '@/common/store/testing/createCompanyStore';
import { config } from '@/libs/config/config';
import { AccountType } from '@/libs/constants/accounts';
import type { EnrichedPerson } from '@/libs/types/person';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar';
import { renderInKit } from '@/ui/testing/renderInKit';
import {
  itemActions,
  itemRecords,
  loadItemColors,
  makeLoggedTimeItem,
  makeOfferedItem,
} from '../../../../testing/entityItems';
import type { DragItemRecord } from '../../../../types/ScheduleActions';
import { entityItemBox } from '../entityItem.css';
import { bottomResize } from '../item.css';
import LoggedTimeItem, { getTooltipContent } from '.';
import { baseLogWrapper } from './logForm.css';
import { tooltipHours, tooltipLeft } from './tooltip.css';

// The box calls this hook on every drawing; the mock keeps hovering from asking for task metas.
vi.mock('@/common/lib/hooks/useTaskMetasPrefetch', () => ({
  useTaskMetasPrefetch: () => ({ prefetchTaskMetas: vi.fn() }),
}));

initializeTestConfig();
loadItemColors();

const store = createCompanyStore('Ines');
const row = createPersonRow({ people_id: 7, name: 'Ines Marlow' } as EnrichedPerson, false);

type Item = ComponentProps<typeof LoggedTimeItem>['item'];
type Changes = Partial<ComponentProps<typeof LoggedTimeItem>>;

/**
 * The changes are spread last, so they replace the default actions and records whole. A test that
 * alters one action has to spread itemActions itself.
 */
const renderItem = (item: Item, changes: Changes = {}) => {
  const pressCell = vi.fn();
  const { container } = renderInKit(
    <Provider store={store}>
      <SnackbarProvider>
        {/* biome-ignore lint/a11y/noStaticElementInteractions: stands for the cell */}
        <div onMouseDown={pressCell}>
          <LoggedTimeItem
            {...{ item, row, dayWidth: 245, hourHeight: 64 }}
            actions={itemActions}
            reduxData={itemRecords}
            {...changes}
          />
        </div>
      </SnackbarProvider>
    </Provider>,
  );
  // The cast hides that the result is undefined when nothing has the class; tests rely on that to
  // show that a part is absent.
  const find = (classes: string) => container.getElementsByClassName(classes)[0] as HTMLElement;
  const layer = container.querySelector<HTMLElement>('[data-tavroid]');
  return { find, layer, pressCell, form: container.querySelector('form') };
};

/**
 * Merges the fields into the user one level deep: a given prefs object replaces the former prefs
 * entirely, while the other records stay.
 */
const withUser = (fields: object) => ({
  reduxData: { ...itemRecords, user: { ...itemRecords.user, ...fields } },
});
const decimals = withUser({ prefs: { duration_display_format: { label: '', value: 0 } } });
const readOnly = { ...itemActions, isItemEditable: () => false };

beforeEach(() => {
  vi.useFakeTimers();
});

// Project 9 isn't among the records, so the item returns null. With a filter set, the same kind of
// item becomes a ghost: it has a layer but no coloured box, and still answers a click without
// letting the press through to the cell.
it('draws nothing of a project that isn’t known, and a ghost of what is filtered out', () => {
  const filtered = { reduxData: { ...itemRecords, filters: [{}] } };
  expect(renderItem(makeLoggedTimeItem({ project_id: 9 }), filtered).layer).toBeNull();
  const onItemClick = vi.fn();
  const item = makeLoggedTimeItem();
  const actions = { ...itemActions, onItemClick };
  const { layer, find, pressCell } = renderItem(item, { ...filtered, actions });
  expect(find(entityItemBox)).toBeUndefined();
  fireEvent.mouseDown(layer as HTMLElement);
  fireEvent.click(layer as HTMLElement);
  expect(onItemClick).toHaveBeenCalledExactlyOnceWith(item);
  expect(pressCell).not.toHaveBeenCalled();
});

it('comes in softly when it has just been logged', () => {
  // Has to come before rendering, because the item asks for its entrance just once, in the initial
  // value of its state.
  requestEntranceAnimation({ logged_time_id: 'new' });
  const opacities = new Set<string>();
  const { layer } = renderItem(makeLoggedTimeItem({ logged_time_id: 'new' }), {
    actions: {
      ...itemActions,
      hideResize: () => {
        // hideResize is called while the item is being drawn, so it sees the opacity of the
        // drawing before. The first drawing finds no layer and adds an empty string, the second
        // finds 0.5, and the layer is left at 1.
        opacities.add(document.querySelector<HTMLElement>('[data-tavroid]')?.style.opacity ?? '');
        return false;
      },
    },
  });
  expect([...opacities, layer?.style.opacity]).toEqual(['', '0.5', '1']);
});

describe('the lower edge', () => {
  const locked = makeLoggedTimeItem({}, { isInLockPeriod: true });
  // Makes the user a member with the same id as the row's person. The locked cases join this with
  // readOnly, so that the edge is there because of the lock and not because the item is editable.
  const member = withUser({ account_type_id: AccountType.Member, people_id: 7 });

  it.each<[string, boolean, Item, Changes]>([
    ['of an own entry', true, makeLoggedTimeItem(), {}],
    ['of somebody else’s', false, makeLoggedTimeItem(), { actions: readOnly }],
    ['of a locked one', true, locked, { actions: readOnly, ...member }],
    [
      'while items are selected',
      false,
      locked,
      { actions: { ...itemActions, hideResize: () => true } },
    ],
  ])('%s can be pressed: %s', (_, isThere, item, changes) => {
    // The lookup gives undefined without a handle, which Boolean turns into false for the
    // comparison.
    expect(Boolean(renderItem(item, changes).find(bottomResize))).toBe(isThere);
  });

  it('changes the hours, or tells that the day is locked', () => {
    const onItemResizeStart = vi.fn();
    const item = makeLoggedTimeItem();
    const free = renderItem(item, { actions: { ...itemActions, onItemResizeStart } });
    fireEvent.mouseDown(free.find(bottomResize));
    expect(onItemResizeStart).toHaveBeenCalledExactlyOnceWith(item, 'B');

    const actions = { ...readOnly, onItemResizeStart };
    const { find, pressCell } = renderItem(locked, { ...member, actions });
    // One press with button 2 and two with button 0 have to leave a single message, not a stack of
    // them.
    for (const button of [2, 0, 0]) fireEvent.mouseDown(find(bottomResize), { button });
    expect(screen.getAllByRole('status').map((each) => each.textContent)).toEqual([
      'These dates are locked. Contact the Project owner to update.',
    ]);
    // Both renderings share this mock, so the one call is that of the free item, and the locked
    // one has added none.
    expect(onItemResizeStart).toHaveBeenCalledOnce();
    expect(pressCell).not.toHaveBeenCalled();
  });
});

it('hands itself to the drag picture, but not for a press on its form', () => {
  const setDragItem = vi.fn<(dragItem?: DragItemRecord | null) => void>();
  const item = makeOfferedItem(1);
  const actions = { ...itemActions, setDragItem };
  const { find, form, pressCell } = renderItem(item, { actions, logMyTimeView: true });
  const box = find(entityItemBox);
  // The test DOM does no layout, so the box needs a made-up place and size. Its width of 238
  // differs from the dayWidth of 245 on purpose: the record must carry 245, but the measured
  // height of 61.
  vi.spyOn(box, 'getBoundingClientRect').mockReturnValue(new DOMRect(40, 50, 238, 61));
  // The refused presses go first, so that a single check shows that neither the form's controls
  // nor button 1 begin a drag.
  for (const control of form?.querySelectorAll('button, input') ?? []) fireEvent.mouseDown(control);
  fireEvent.mouseDown(box, { button: 1 });
  expect(setDragItem).not.toHaveBeenCalled();
  // Shift is held here, yet the record below expects shiftKey to be false.
  fireEvent.mouseDown(box, { clientX: 45, clientY: 55, shiftKey: true });
  expect(setDragItem).toHaveBeenCalledExactlyOnceWith({
    item,
    element: expect.anything(),
    ...{ clientX: 45, clientY: 55, offsetX: 40, offsetY: 50, shiftKey: false },
    ...{ width: 245, height: 61 },
    onItemDragChange: expect.any(Function),
    onItemDragError: expect.any(Function),
    onItemClick: expect.any(Function),
  });
  expect(pressCell).not.toHaveBeenCalled();
});

describe('the tooltip', () => {
  const hover = (layer: HTMLElement | null) => {
    fireEvent.pointerMove(layer as HTMLElement, { pointerType: 'mouse' });
    // Runs the timers that the pointer's move has started, inside act so that React has drawn the
    // tooltip before it is looked up.
    act(() => vi.advanceTimersByTime(1250));
    return screen.queryByRole('tooltip')?.textContent;
  };

  // The item isn't rendered again between the two hovers. A value of isEnabled kept from the
  // drawing would be true and would open the tooltip the first time; the answer has to be asked
  // for at opening.
  it('opens unless a drag or resize has begun since the item was drawn', () => {
    let isEnabled = true;
    const actions = { ...itemActions, isItemTooltipEnabled: () => isEnabled };
    const { layer } = renderItem(makeLoggedTimeItem(), { actions });
    isEnabled = false;
    expect(hover(layer)).toBeUndefined();
    fireEvent.pointerLeave(layer as HTMLElement);
    isEnabled = true;
    expect(hover(layer)).toContain('Page templates / Website relaunch');
  });

  it('tells why a drag is refused, where there is a reason', () => {
    const setDragItem = vi.fn();
    const actions = { ...itemActions, setDragItem };
    const { find } = renderItem(makeLoggedTimeItem(), { actions });
    fireEvent.mouseDown(find(entityItemBox));
    // The drag's owner would call this handler, so the test takes it from the record that the
    // press handed over.
    const { onItemDragError } = setDragItem.mock.calls[0]?.[0] ?? {};
    act(() => onItemDragError(null));
    expect(screen.queryByRole('tooltip')).toBeNull();
    act(() => onItemDragError('Only the owner moves it'));
    expect(screen.getByRole('tooltip').textContent).toBe('Only the owner moves it');
  });

  // A task name takes the place of the phase: the first path has phase 5 but doesn't name it,
  // while the second, with an empty task name, begins with "Design".
  it.each<[string, string, Parameters<typeof makeLoggedTimeItem>[0]]>([
    ['Page templates / Website relaunch / Alder Books', '01:30', { phase_id: 5 }],
    ['Design / Website relaunch / Alder Books', '01:30', { task_name: '', phase_id: 5 }],
    ['Audio guide / (Archived)', '01:30', { task_name: '', project_id: 2 }],
  ])('says "%s"', (path, hours, fields) => {
    const read = (records: typeof itemRecords) => {
      const item = makeLoggedTimeItem({ hours: 1.5, ...fields });
      const { container } = renderInKit(getTooltipContent(item, records));
      return [tooltipLeft, tooltipHours].map(
        (classes) => container.getElementsByClassName(classes)[0]?.textContent,
      );
    };
    // isNativeTimerApp is a getter, so it is spied on as one. The records ask for decimals both
    // times: the timer app shows 1.5 hours as "01:30" all the same, and elsewhere they read
    // "1.5h".
    const isTimer = vi.spyOn(config, 'isNativeTimerApp', 'get');
    isTimer.mockReturnValue(true);
    expect(read(decimals.reduxData)).toEqual([path, hours]);
    isTimer.mockReturnValue(false);
    expect(read(decimals.reduxData)).toEqual([path, '1.5h']);
  });
});

describe('the form of an offered task', () => {
  // The form needs both an offered task and logMyTimeView; the first two renderings lack one each.
  // The third has both but may not be edited, so its field is disabled and its button is gone.
  it('stands in the view of one’s own time alone, with a button for who may log', () => {
    expect(renderItem(makeOfferedItem(1)).form).toBeNull();
    expect(renderItem(makeLoggedTimeItem(), { logMyTimeView: true }).form).toBeNull();
    const { form } = renderItem(makeOfferedItem(1), { logMyTimeView: true, actions: readOnly });
    expect(form?.querySelector('input')?.disabled).toBe(true);
    expect(form?.querySelector('button')).toBeNull();
  });

  // The values stand on both sides of each limit: the small distance ends at 0.5 inclusive, and
  // the full height belongs to 0.75 exactly, not to 0.74 or 1.
  it.each([
    [0.5, 'default', 'small'],
    [0.51, 'default', 'medium'],
    [0.74, 'default', 'medium'],
    [0.75, 'full', 'medium'],
    [1, 'default', 'medium'],
  ] as const)('of %s hours has the height "%s" and the distance "%s"', (hours, height, bottom) => {
    const { form } = renderItem(makeOfferedItem(hours), { logMyTimeView: true });
    expect(form?.className).toBe(baseLogWrapper({ height, bottom }));
  });

  it('logs once, and again only after a failure', async () => {
    const logTime = vi.fn(async () => {});
    // Just the first call fails; later ones fall back to the mock that resolves.
    logTime.mockRejectedValueOnce(new Error('Offline'));
    const item = makeOfferedItem(1);
    const actions = { ...itemActions, logTime };
    const { form } = renderItem(item, { logMyTimeView: true, actions, ...decimals });
    // The async act waits for logTime to settle, so the form has taken note of a failure before
    // the next step.
    const submit = () => act(async () => void fireEvent.submit(form as HTMLFormElement));
    // The role of a number input, which the form has because the user's format is decimal.
    const input = screen.getByRole('spinbutton') as HTMLInputElement;

    await submit();
    fireEvent.change(input, { target: { value: '' } });
    expect(input.value).toBe('0');
    fireEvent.change(input, { target: { value: '1.5' } });
    await submit();
    await submit();
    // The failed call with 1 hour freed the form, and the second submission logged 1.5. The third
    // is missing because a success leaves the form closed to further submissions.
    expect(logTime.mock.calls).toEqual([
      [item, 1],
      [item, 1.5],
    ]);
  });
});
