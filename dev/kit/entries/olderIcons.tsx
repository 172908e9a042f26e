/*
 * Collects the older icon modules by file name and hands them to a sheet that draws them, with
 * extra props for a few.
 */
import type { Entry } from '../Entry';
import { IconSheet } from '../icons/IconSheet';

/**
 * With eager set, the glob yields the loaded modules themselves rather than functions that import
 * them. The second pattern keeps the tests out.
 */
const modules = import.meta.glob<Record<string, unknown>>(
  ['@/ui/deprecated/Icons/{icon,Icon}*.{ts,tsx}', '!@/ui/deprecated/Icons/*.test.tsx'],
  { eager: true },
);

const ink = { color: '#344765' };
const props = {
  LockOutline: { size: 15 },
  'icon-dunavo-complete': ink,
  'icon-dunavo-notes': ink,
  'icon-dunavo-repeat': ink,
  'icon-square': { className: 'combined' },
};

export default {
  title: 'Older icons',
  group: 'Icons',
  isAlwaysLight: true,
  states: {
    'natural, 16 px': <IconSheet modules={modules} hasOwnColours props={props} />,
  },
} satisfies Entry;
