/*
 * Gathers the icon modules that match a pattern, loaded eagerly so the sheet gets modules, not
 * loader functions.
 */
import type { Entry } from '../Entry';
import { IconSheet } from '../icons/IconSheet';

const modules = import.meta.glob<Record<string, unknown>>(
  '@/ui/deprecated/Kestova/Icons/Icon/Icon*.{ts,tsx}',
  { eager: true },
);

export default {
  title: 'Design-system icons',
  group: 'Icons',
  states: {
    '24 and 16 px': <IconSheet modules={modules} />,
  },
} satisfies Entry;
