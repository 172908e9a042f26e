/*
 * Shows the schedule's context menu both as still pictures and in use. The still states draw the
 * menu's modal directly, with a fixed mode and a mode setter that does nothing. The state in use
 * mounts the whole menu under a Redux provider: a right-click on the button stores the pointer's
 * position, the menu gets that position, and hiding it sets the position back to null. A mode
 * chosen there goes into local state and comes back as the button's label.
 */
import { useState } from 'react';
import { Provider } from 'react-redux';
import ContextMenu, {
  ALL_TASK_EDIT_MODE_OPTIONS,
  ContextMenuModal,
  TASK_EDIT_MODES,
} from '@/common/components/Schedule/util/ContextMenu';
import type {
  ContextMenuPosition,
  TaskEditMode,
} from '@/common/components/Schedule/util/ContextMenu/types';
import { AccountType } from '@/libs/types/account';
import { noop } from '@/libs/utils/noop';
import { createTimerAppStore } from '@/page/store/createTimerAppStore';
import type { Entry } from '../Entry';

const user = { account_type_id: AccountType.AccountOwner, account_tid: AccountType.AccountOwner };

const store = createTimerAppStore({ currentUser: user as never });

/**
 * The inline style keeps the modal in the normal flow of the page, so it can be shown without any
 * pointer position.
 */
const drawMenu = (logTimeView: boolean, actionMode: TaskEditMode) => (
  <ContextMenuModal
    user={user}
    logTimeView={logTimeView}
    actionMode={actionMode}
    setActionMode={noop}
    style={{ position: 'relative', transform: 'none' }}
  />
);

const Grid = () => {
  const [mode, setMode] = useState<TaskEditMode>(TASK_EDIT_MODES.ADD_EDIT);
  const [position, setPosition] = useState<ContextMenuPosition | null>(null);
  return (
    <Provider store={store}>
      <button
        type="button"
        style={{ width: 360, height: 80, border: '1px solid #CBD4E1', borderRadius: 8 }}
        onContextMenu={(event) => {
          // Otherwise the browser would open its own context menu as well.
          event.preventDefault();
          // Both numbers count from the corner of the viewport, not from that of the button.
          setPosition({ left: event.clientX, top: event.clientY });
        }}
      >
        Mode: {mode}
      </button>
      <ContextMenu
        position={position}
        cornerWidth={0}
        cornerHeight={56}
        hide={() => setPosition(null)}
        actionMode={mode}
        setActionMode={setMode}
        setPosition={setPosition}
        logTimeView={false}
      />
    </Provider>
  );
};

export default {
  title: 'Context menu',
  group: 'Schedule',
  isAlwaysLight: true,
  states: {
    'planned work': drawMenu(false, TASK_EDIT_MODES.ADD_EDIT),
    'logged time': drawMenu(true, TASK_EDIT_MODES.LOG_TIME),
    'icons of controls': (
      <div style={{ display: 'flex', gap: 8, padding: 8, borderRadius: 8, background: '#B4C0D3' }}>
        {ALL_TASK_EDIT_MODE_OPTIONS.map(({ mode, controlIcon }) => (
          <span key={mode}>{controlIcon}</span>
        ))}
      </div>
    ),
    'right-click': <Grid />,
  },
} satisfies Entry;
