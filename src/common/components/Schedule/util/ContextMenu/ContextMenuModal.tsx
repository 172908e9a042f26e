/*
 * Draws the options as a fixed list with the current mode checked, and mounts their keys beside
 * it. A click and a key end in the same `setActionMode`, so the parent handles both in one place.
 */
import { type CSSProperties, useMemo } from 'react';
import type { RightsUser } from '@/common/lib/acl/types';
import { List } from '@/ui/deprecated/Kestova/List';
import { ContextShortcuts } from './ContextShortcuts';
import { menu } from './contextMenu.css';
import { getContextOption } from './contextOptions';
import type { ContextOption, TaskEditMode } from './types';

type ContextMenuModalProps = {
  user: RightsUser;
  logTimeView: boolean;
  actionMode: TaskEditMode;
  setActionMode: (mode: TaskEditMode) => void;
  style?: CSSProperties;
  /** Those of the user and the view, when not given. */
  options?: readonly ContextOption[];
};

export const ContextMenuModal = ({
  user,
  logTimeView,
  actionMode,
  setActionMode,
  style,
  options: givenOptions,
}: ContextMenuModalProps) => {
  // `ContextMenu` hands in the options it also used to work out the position, so the list is as
  // long as the place reckoned for it.
  const options = useMemo(
    () => givenOptions ?? getContextOption(user, logTimeView),
    [givenOptions, user, logTimeView],
  );
  // `style` is spread after `position`, so its `left` and `top` count from the window, unless it
  // brings a `position` of its own.
  return (
    <>
      <ContextShortcuts options={options} setActionMode={setActionMode} />
      <List
        appearance="zorl"
        className={menu}
        style={{ position: 'fixed', ...style }}
        options={options}
        value={actionMode}
        onClick={({ mode }) => setActionMode(mode)}
      />
    </>
  );
};
