/*
 * Gathers the modules of the essential icons with an eager glob, so IconSheet gets loaded modules
 * and not promises.
 */
import type { Entry } from '../Entry';
import { IconSheet } from '../icons/IconSheet';

const modules = import.meta.glob<Record<string, unknown>>('@/ui/icons/essentials/Icon*.{ts,tsx}', {
  eager: true,
});

export default {
  title: 'Essential icons',
  group: 'Icons',
  states: {
    '24 and 16 px': <IconSheet modules={modules} />,
  },
} satisfies Entry;
