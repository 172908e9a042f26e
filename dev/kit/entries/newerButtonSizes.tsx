import { Button, type ButtonProps } from '@/ui/components/Button/Button';
import { IconCalendarTimer } from '@/ui/icons/essentials/IconCalendarTimer';
import { IconExpand } from '@/ui/icons/essentials/IconExpand';
import { IconPlusCircle } from '@/ui/icons/essentials/IconPlusCircle';
import type { Entry } from '../Entry';

const SIZES = ['icon', 'xxsmall', 'xsmall', 'small', 'medium', 'large'] as const;
const LABELLED = SIZES.slice(2);

const inSizes = (sizes: typeof LABELLED, props: ButtonProps) =>
  sizes.map((size) => <Button key={size} size={size} {...props} />);

export default {
  title: 'Button: sizes, icons, busy',
  group: 'Newer kit',
  isAlwaysLight: true,
  states: {
    'xsmall to large': inSizes(LABELLED, { children: 'Add task' }),
    'icon before': inSizes(LABELLED, { children: 'Add task', iconStart: IconPlusCircle }),
    'icon after': inSizes(LABELLED, { children: 'Add task', iconEnd: IconCalendarTimer }),
    busy: inSizes(LABELLED, { children: 'Add task', isLoading: true }),
    'busy, icon before': inSizes(LABELLED, {
      children: 'Add task',
      iconStart: IconPlusCircle,
      isLoading: true,
    }),
    'busy, icon after': inSizes(LABELLED, {
      children: 'Add task',
      iconEnd: IconCalendarTimer,
      isLoading: true,
    }),
    'icon to large, icon alone': inSizes([...SIZES], {
      appearance: 'ghost-mirl',
      iconEnd: IconExpand,
      iconOnlyLabel: 'Expand',
    }),
    'icon alone, busy': inSizes([...SIZES], {
      appearance: 'ghost-mirl',
      iconEnd: IconExpand,
      iconOnlyLabel: 'Expand',
      isLoading: true,
    }),
    'as a link': (
      <Button href="#newerButtonSizes" appearance="clear-zorl">
        Read more
      </Button>
    ),
  },
} satisfies Entry;
