import { type MouseEvent, useEffect, useMemo } from 'react';
import { getUser } from '@/common/selectors/currentUser/getUser';
import { useAppSelectorStrict } from '@/common/store';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { ContextMenuModal } from './ContextMenuModal';
import { ContextShortcuts } from './ContextShortcuts';
import { backdrop } from './contextMenu.css';
import { getContextOption } from './contextOptions';
import { getContextMenuPosition } from './getContextMenuPosition';
import type { ContextMenuPosition, TaskEditMode } from './types';

type ContextMenuProps = {
  position?: ContextMenuPosition | null;
  /** The size of the grid's top left corner, where nothing is to be edited. */
  cornerWidth: number;
  cornerHeight: number;
  hide: () => void;
  actionMode: TaskEditMode;
  setActionMode: (mode: TaskEditMode) => void;
  setPosition: (position: ContextMenuPosition | null) => void;
  logTimeView: boolean;
};

/** The edit modes at the pointer; while it is hidden, their keys alone. */
const ContextMenu = ({
  position,
  cornerWidth,
  cornerHeight,
  hide,
  actionMode,
  setActionMode,
  setPosition,
  logTimeView,
}: ContextMenuProps) => {
  const user = useAppSelectorStrict(getUser);
  const options = useMemo(() => getContextOption(user, logTimeView), [user, logTimeView]);

  const leaveMissingMode = useCallbackRef(() => {
    const [first] = options;
    if (first && !options.some(({ mode }) => mode === actionMode)) setActionMode(first.mode);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another view takes a mode away
  useEffect(leaveMissingMode, [logTimeView]);

  const choose = useCallbackRef((mode: TaskEditMode) => {
    setActionMode(mode);
    setPosition(null);
  });

  if (!position || position.left < cornerWidth || position.top < cornerHeight) {
    return <ContextShortcuts options={options} setActionMode={setActionMode} />;
  }

  const move = (event: MouseEvent) => {
    event.preventDefault();
    setPosition({ left: event.clientX, top: event.clientY });
  };
  return (
    <>
      {/* biome-ignore lint/a11y/noStaticElementInteractions: Escape does the same */}
      {/* biome-ignore lint/a11y/useKeyWithClickEvents: Escape does the same */}
      <div className={backdrop} onClick={hide} onContextMenu={move} />
      <ContextMenuModal
        user={user}
        logTimeView={logTimeView}
        actionMode={actionMode}
        setActionMode={choose}
        style={getContextMenuPosition(options, position, cornerHeight)}
        options={options}
      />
    </>
  );
};

export default ContextMenu;
