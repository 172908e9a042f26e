/*
 * Checks the edit mode menu at three levels: which options a user gets, where the menu is placed,
 * and how the component reacts to keys, clicks and a change of view. The component tests go
 * through `setUp`, which draws `Host` around the menu; `Host` owns mode and position as a real
 * parent would and copies them into `shown`, where the tests read them.
 */
import { fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';
import { Provider } from 'react-redux';
import { expect, test, vi } from 'vitest';
import { createTestStore } from '@/common/store/testing/createTestStore';
import { AccountType, MemberAccessLevel } from '@/libs/types/account';
import { renderInKit } from '@/ui/testing/renderInKit';
import ContextMenu, {
  ALL_TASK_EDIT_MODE_OPTIONS,
  getContextMenuPosition,
  getContextOption,
  TASK_EDIT_MODES,
} from '.';
import type { ContextMenuPosition, TaskEditMode } from './types';

const OWNER = { account_type_id: AccountType.AccountOwner, account_tid: AccountType.AccountOwner };
const READER = {
  account_type_id: AccountType.Member,
  account_tid: AccountType.Member,
  access: MemberAccessLevel.CanViewEveryoneEditNone,
};
const { ADD_EDIT, SPLIT, LOG_TIME, DELETE } = TASK_EDIT_MODES;

// The options are joined into one text, so their order is checked along with labels and keys.
test.each([
  [OWNER, false, 'Add/Edit a, Split s, Link l, Complete c, Delete d'],
  [READER, false, 'View a'],
  [OWNER, true, 'Add/Edit a, Log o, Delete d'],
  [READER, true, 'View a, Log o'],
])('what may be picked: %o, logged time shown: %s', (user, isLogTimeView, expected) => {
  const options = getContextOption(user, isLogTimeView);
  expect(options.map(({ element, hotkey }) => `${element} ${hotkey}`).join(', ')).toBe(expected);
});

test('the menu moves in from the window’s edges', () => {
  vi.stubGlobal('innerWidth', 1000);
  vi.stubGlobal('innerHeight', 800);
  const options = ALL_TASK_EDIT_MODE_OPTIONS.slice(0, 5);
  const place = (position: ContextMenuPosition, count = 5) =>
    getContextMenuPosition(options.slice(0, count), position, 50);
  // Five options need 5 * 40 + 12 + 30 = 242 pixels and there are 600 below, so just the corner's
  // 50 and one item's 40 come off: 200 - 90 = 110.
  expect(place({ left: 300, top: 200 })).toEqual({ left: 300, top: 110 });
  // To the right 165 + 30 = 195 pixels are needed and 100 are there, so the menu moves 95 to the
  // left. Below, 242 - 100 = 142 are lacking.
  expect(place({ left: 900, top: 700 })).toEqual({ left: 805, top: 700 - 142 - 90 });
  // From a control the menu stands above it, whatever the window's size: 700 - 242 - (5 * 5 + 20)
  // = 413.
  expect(place({ left: 900, top: 700, viaControls: true })).toEqual({ left: 896, top: 413 });
  // Up to three options the extra gap is 5 instead of 20: 700 - 162 - (3 * 5 + 5) = 518.
  expect(place({ left: 900, top: 700, viaControls: true }, 3)).toEqual({ left: 896, top: 518 });
});

type Shown = { mode: TaskEditMode; position?: ContextMenuPosition | null };
type HostProps = { shown: Shown; logTimeView: boolean };

const Host = ({ shown, logTimeView }: HostProps) => {
  const [mode, setMode] = useState(shown.mode);
  const [position, setPosition] = useState(shown.position);
  // Runs on each render, so `shown` holds the latest state. Writing to it doesn't steer the host,
  // as `useState` reads its start value on the first render alone.
  Object.assign(shown, { mode, position });
  return (
    <ContextMenu
      position={position}
      cornerWidth={260}
      cornerHeight={50}
      hide={() => setPosition(null)}
      actionMode={mode}
      setActionMode={setMode}
      setPosition={setPosition}
      logTimeView={logTimeView}
    />
  );
};

const setUp = ({ user = OWNER, ...start }: Partial<Shown> & { user?: object }) => {
  const store = createTestStore({ currentUser: user });
  const shown: Shown = { mode: ADD_EDIT, ...start };
  const draw = (logTimeView: boolean) => (
    <Provider store={store}>
      <Host shown={shown} logTimeView={logTimeView} />
    </Provider>
  );
  // Starts in the view of logged time; `show(false)` leads to the other one and keeps the host's
  // state.
  const { rerender, user: hand } = renderInKit(draw(true));
  // `fireEvent` lets React finish its updates, so the mode returned is the one after the key.
  const press = (key: string) => {
    fireEvent.keyDown(document.body, { key });
    return shown.mode;
  };
  return { shown, press, hand, show: (logTimeView: boolean) => rerender(draw(logTimeView)) };
};

test('without a menu its keys work all the same', () => {
  const { press } = setUp({});
  expect(screen.queryByRole('menu')).toBeNull();
  // Upper case works as well. 'Delete' is no shortcut, and 's' belongs to an option that this view
  // lacks, so both leave the mode as it was.
  expect(['o', 'A', 'd', 'Escape', 'Delete', 's'].map(press)).toEqual([
    LOG_TIME,
    ADD_EDIT,
    DELETE,
    ADD_EDIT,
    ADD_EDIT,
    ADD_EDIT,
  ]);
});

test('who may only look can’t get into the mode that deletes', () => {
  const { press } = setUp({ user: READER });
  // The first 'd' leaves the default mode and the second leaves the logging mode, since no option
  // carries that key.
  expect(['d', 'o', 'd', 'a'].map(press)).toEqual([ADD_EDIT, LOG_TIME, LOG_TIME, ADD_EDIT]);
});

test('another view ends a mode that it doesn’t have', () => {
  const { shown, show, press } = setUp({ mode: SPLIT });
  // Split isn't offered while logged time is shown, so the first effect already falls back to the
  // first option.
  expect(shown.mode).toBe(ADD_EDIT);
  press('o');
  show(false);
  expect(shown.mode).toBe(ADD_EDIT);
  press('d');
  show(true);
  // Deleting is offered in both views and therefore outlives the change.
  expect(shown.mode).toBe(DELETE);
});

test.each([
  { left: 259, top: 300 },
  { left: 300, top: 49 },
])('no menu over the grid’s headers: %o', (position) => {
  // The corner is 260 by 50, so each position is one pixel short on one side, and one side is
  // enough.
  setUp({ position });
  expect(screen.queryByRole('menu')).toBeNull();
});

const POSITION = { left: 300, top: 200 };

test('a choice closes the menu, by hand and by key', async () => {
  const { shown, hand } = setUp({ position: POSITION });
  // The text is the label followed by the key's letter, drawn as a capital.
  expect(screen.getByRole('menuitemradio', { checked: true }).textContent).toBe('Add/EditA');
  await hand.click(screen.getByText('Log'));
  expect(shown).toEqual({ mode: LOG_TIME, position: null });
});

test.each([
  ['d', DELETE],
  ['Escape', ADD_EDIT],
])('%s closes the menu', (key, mode) => {
  // Starting from the logging mode makes sure that both keys have a mode to change.
  const { shown, press } = setUp({ position: POSITION, mode: LOG_TIME });
  press(key);
  expect(shown).toEqual({ mode, position: null });
});
