/*
 * Shows small widgets that several screens share: the clock of hours and minutes, joined items,
 * the status corner and the loader. Fixed props stand for the different situations, such as a
 * running clock and one at zero.
 */
import { HoursAndMinutes } from '@/common/components/elements/HoursAndMinutes';
import JoinComponents from '@/common/components/elements/JoinComponents';
import Loader from '@/common/components/elements/Loader';
import { StatusIcon } from '@/common/components/StatusIcon';
import type { Entry } from '../Entry';

/**
 * One and a half of these make 5,400,000 ms, which is 1 hour and 30 minutes.
 */
const HOUR_MS = 3_600_000;

/**
 * The loader's box is positioned, so absolutely placed parts inside it are measured against its
 * 160 pixels.
 */
export default {
  title: 'Small shared elements',
  group: 'Shared widgets',
  isAlwaysLight: true,
  states: {
    'running clock, stopped': [
      <span key="running">
        <HoursAndMinutes milliseconds={1.5 * HOUR_MS} isBlinking />
      </span>,
      <span key="stopped">
        <HoursAndMinutes milliseconds={0} />
      </span>,
    ],
    'joined items': (
      <span>
        <JoinComponents components={['9am - Design review', 'Website relaunch', 'Alder Books']} />
      </span>
    ),
    'status corner': [
      <StatusIcon key="own" color="d24023" />,
      <StatusIcon key="default" size={10} />,
    ],
    loader: (
      <div style={{ position: 'relative', width: 160, height: 160 }}>
        <Loader />
      </div>
    ),
  },
} satisfies Entry;
