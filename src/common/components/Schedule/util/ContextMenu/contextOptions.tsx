/*
 * Defines the edit modes as menu options, each with label, key and two icons, and picks those that
 * fit a user and a view. The constants are shared objects, and `getContextOption` puts them into a
 * new array on each call, which is why its callers memoize the result. The menu, its keys and its
 * placing all work from that array.
 */
import type { RightsUser } from '@/common/lib/acl/types';
import { userCanUpdateThemself } from '@/common/lib/rights/people';
import { CloseCircle } from '@/ui/deprecated/Icons/icon-close';
import Link from '@/ui/deprecated/Icons/icon-link';
import Stopwatch from '@/ui/deprecated/Icons/icon-stopwatch';
import IconCheckCircle from '@/ui/deprecated/Kestova/Icons/Icon/IconCheckCircle';
import IconCloseCircle from '@/ui/deprecated/Kestova/Icons/Icon/IconCloseCircle';
import IconCursor from '@/ui/deprecated/Kestova/Icons/Icon/IconCursor';
import IconLink from '@/ui/deprecated/Kestova/Icons/Icon/IconLink';
import IconLogged from '@/ui/deprecated/Kestova/Icons/Icon/IconLogged';
import IconSplit from '@/ui/deprecated/Kestova/Icons/Icon/IconSplit';
import { IconCtxComplete, IconCtxDefault, IconCtxSplit } from './controlIcons';
import { type ContextOption, TaskEditMode } from './types';

export { TaskEditMode as TASK_EDIT_MODES } from './types';

const ICON_SIZE = 22;
const CONTROL_ICON_SIZE = 24;

/** For a user who may only look; `getContextOption` renames it for others. */
export const ADD_EDIT_OPTION: ContextOption = {
  mode: TaskEditMode.ADD_EDIT,
  element: 'View',
  hotkey: 'a',
  icon: <IconCursor size={ICON_SIZE} />,
  controlIcon: <IconCtxDefault size={CONTROL_ICON_SIZE} />,
};

export const SPLIT_OPTION: ContextOption = {
  mode: TaskEditMode.SPLIT,
  element: 'Split',
  hotkey: 's',
  icon: <IconSplit size={ICON_SIZE} />,
  controlIcon: <IconCtxSplit size={CONTROL_ICON_SIZE} />,
};

export const LINK_OPTION: ContextOption = {
  mode: TaskEditMode.LINK,
  element: 'Link',
  hotkey: 'l',
  icon: <IconLink size={ICON_SIZE} />,
  controlIcon: <Link size={CONTROL_ICON_SIZE} />,
};

export const COMPLETE_OPTION: ContextOption = {
  mode: TaskEditMode.COMPLETE,
  element: 'Complete',
  hotkey: 'c',
  icon: <IconCheckCircle size={ICON_SIZE} />,
  controlIcon: <IconCtxComplete size={CONTROL_ICON_SIZE} />,
};

export const DELETE_OPTION: ContextOption = {
  mode: TaskEditMode.DELETE,
  element: 'Delete',
  hotkey: 'd',
  icon: <IconCloseCircle size={ICON_SIZE} />,
  controlIcon: <CloseCircle size={CONTROL_ICON_SIZE} />,
};

export const LOG_TIME_OPTION: ContextOption = {
  mode: TaskEditMode.LOG_TIME,
  element: 'Log',
  hotkey: 'o',
  icon: <IconLogged size={ICON_SIZE} />,
  controlIcon: <Stopwatch size={CONTROL_ICON_SIZE} />,
};

/**
 * The full set, regardless of rights and view. Its order differs from that of `getContextOption`,
 * where completing comes after linking.
 */
export const ALL_TASK_EDIT_MODE_OPTIONS: readonly ContextOption[] = [
  ADD_EDIT_OPTION,
  COMPLETE_OPTION,
  SPLIT_OPTION,
  LINK_OPTION,
  LOG_TIME_OPTION,
  DELETE_OPTION,
];

/** What the user may pick from, the default mode first. */
export const getContextOption = (user: RightsUser, logTimeView: boolean): ContextOption[] => {
  // Logging depends on the view and not on the right to edit, so a user who may only look gets it
  // too.
  const logging = logTimeView ? [LOG_TIME_OPTION] : [];
  // Such a user ends up with 'View', and with 'Log' where logged time is shown; without an option
  // for deleting, its key does nothing either.
  if (!userCanUpdateThemself(user)) return [ADD_EDIT_OPTION, ...logging];
  // These three are for scheduled items and give way to logging, so the two groups never appear
  // together.
  const scheduling = logTimeView ? [] : [SPLIT_OPTION, LINK_OPTION, COMPLETE_OPTION];
  // A copy, because renaming the shared constant would also change the label for users who may
  // only look.
  const addEdit = { ...ADD_EDIT_OPTION, element: 'Add/Edit' };
  // The first place matters: `ContextMenu` falls back to it when a view lacks the current mode. An
  // editor gets Add/Edit, Log, Delete with logged time, and Add/Edit, Split, Link, Complete,
  // Delete without.
  return [addEdit, ...logging, ...scheduling, DELETE_OPTION];
};
