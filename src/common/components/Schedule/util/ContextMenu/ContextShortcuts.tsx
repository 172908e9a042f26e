import { useMemo } from 'react';
import Hotkeys from '@/ui/deprecated/Hotkeys/Hotkeys';
import { type ContextOption, TaskEditMode } from './types';

type ContextShortcutsProps = {
  options: readonly ContextOption[];
  setActionMode: (mode: TaskEditMode) => void;
};

/** Draws nothing; Escape gives the default mode, also where it isn't offered by a letter. */
export const ContextShortcuts = ({ options, setActionMode }: ContextShortcutsProps) => {
  const keyMap = useMemo(
    () => ({
      Escape: () => setActionMode(TaskEditMode.ADD_EDIT),
      ...Object.fromEntries(options.map(({ hotkey, mode }) => [hotkey, () => setActionMode(mode)])),
    }),
    [options, setActionMode],
  );
  return <Hotkeys keyMap={keyMap} noOverride />;
};
