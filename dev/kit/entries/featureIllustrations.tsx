/*
 * Gathers the feature illustrations with an eager glob and hands the loaded modules to IconSheet,
 * large and in their own colours.
 */
import type { Entry } from '../Entry';
import { IconSheet } from '../icons/IconSheet';

const modules = import.meta.glob<Record<string, unknown>>(
  '@/ui/deprecated/Kestova/Icons/Feature/Icon*.{ts,tsx}',
  { eager: true },
);

export default {
  title: 'Feature illustrations',
  group: 'Icons',
  states: {
    '48 px': <IconSheet modules={modules} hasOwnColours isLarge />,
  },
} satisfies Entry;
