import { ToggleButton, ToggleGroup } from '@/ui/deprecated/Toggle';
import type { Entry } from '../Entry';

const base = {
  options: [
    { value: 'day', label: 'Day' },
    { value: 'week', label: 'Week' },
  ],
  defaultValue: 'week',
};

export default {
  title: 'Toggle groups',
  group: 'Older kit',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    default: <ToggleGroup {...base} />,
    nav: <ToggleGroup {...base} color="nav" />,
    mirl: <ToggleGroup {...base} color="mirl" />,
    stitched: <ToggleGroup {...base} appearance="stitched" />,
    tiny: <ToggleGroup {...base} size="tiny" />,
    small: <ToggleGroup {...base} size="small" />,
    large: <ToggleGroup {...base} size="large" />,
    'multiple, with labels': (
      <ToggleGroup type="multiple" size="small" label="Free days" defaultValue={[6, 0]}>
        <ToggleButton value={6}>Sat</ToggleButton>
        <ToggleButton value={0} subLabel="(2)">
          Sun
        </ToggleButton>
      </ToggleGroup>
    ),
    off: <ToggleGroup {...base} disabled />,
    readOnly: <ToggleGroup {...base} readOnly />,
    'readOnly, chosen alone': <ToggleGroup {...base} readOnly hideIfReadOnlyAndNotChecked />,
  },
} satisfies Entry;
