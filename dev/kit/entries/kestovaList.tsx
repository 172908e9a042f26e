/*
 * Shows the menu list bare, with a title and a value, and with icons and hotkeys. The options are
 * plain data, declared outside the states.
 */
import IconCalendar from '@/ui/deprecated/Kestova/Icons/Icon/IconCalendar';
import IconCopy from '@/ui/deprecated/Kestova/Icons/Icon/IconCopy';
import { List } from '@/ui/deprecated/Kestova/List';
import type { Entry } from '../Entry';

const views = [
  { label: 'Day', value: 1 },
  { label: 'Week', value: 2 },
  List.Separator,
  { label: 'Year', value: 3, clickable: false },
];

/**
 * These options are told apart by `mode`, where the views have `value`. The "copy" given to the
 * list is the mode of Duplicate.
 */
const modes = [
  { label: 'Select', mode: 'select', hotkey: 's', icon: <IconCalendar /> },
  { label: 'Duplicate', mode: 'copy', hotkey: 'd', icon: <IconCopy /> },
];

export default {
  title: 'Menu list',
  group: 'Design system',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    mirl: <List options={[{ label: 'Preferences' }, { label: 'About' }]} minWidth="176px" />,
    'with a value': <List title="View" options={views} value="2" minWidth="176px" />,
    'zorl, with hotkeys': <List appearance="zorl" options={modes} value="copy" minWidth="176px" />,
  },
} satisfies Entry;
