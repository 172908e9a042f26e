import { NavIconBtn } from '@/common/components/NavIconBtn';
import { DownSmall } from '@/ui/deprecated/Icons/iconChevronDownSmall';
import IconCalendar from '@/ui/deprecated/Kestova/Icons/Icon/IconCalendar';
import type { Entry } from '../Entry';

const calendar = <IconCalendar size={20} />;

export default {
  title: 'Navigation button',
  group: 'Shared widgets',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    'with icons': [
      <NavIconBtn key="both" iconLeft={calendar} iconRight={<DownSmall />}>
        This week
      </NavIconBtn>,
      <NavIconBtn key="alone" icon={calendar} aria-label="Calendar" />,
    ],
    'plain, without a border': [
      <NavIconBtn key="plain">Today</NavIconBtn>,
      <NavIconBtn key="noBorder" noBorder>
        Today
      </NavIconBtn>,
    ],
    primary: (
      <NavIconBtn isPrimary iconLeft={calendar}>
        Log time
      </NavIconBtn>
    ),
    disabled: [
      <NavIconBtn key="default" disabled>
        Today
      </NavIconBtn>,
      <NavIconBtn key="primary" disabled isPrimary>
        Log
      </NavIconBtn>,
    ],
  },
} satisfies Entry;
