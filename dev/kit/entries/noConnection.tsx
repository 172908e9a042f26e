import {
  DayNotice,
  LateStartContext,
  StartNotice,
} from '@/page/components/TimerSchedule/ConnectionNotice';
import type { Entry } from '../Entry';
import { WindowFrame } from '../WindowFrame';

export default {
  title: 'No connection',
  group: 'Screens',
  isAlwaysLight: true,
  overflowsBecause: 'the pattern that fills the cloud is larger than its tile',
  states: {
    'Before the day is there': (
      <WindowFrame>
        <StartNotice isLost />
      </WindowFrame>
    ),
    'While nothing has been answered': (
      <WindowFrame>
        <LateStartContext value>
          <StartNotice />
        </LateStartContext>
      </WindowFrame>
    ),
    'Over the day': (
      <WindowFrame>
        <DayNotice isLost />
      </WindowFrame>
    ),
  },
} satisfies Entry;
