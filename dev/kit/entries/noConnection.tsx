import {
  ConnectionNotice,
  LateStartContext,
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
        <ConnectionNotice hasDay={false} isAwaited />
      </WindowFrame>
    ),
    'While nothing has been answered': (
      <WindowFrame>
        <LateStartContext value>
          <ConnectionNotice hasDay={false} />
        </LateStartContext>
      </WindowFrame>
    ),
    'Over the day': (
      <WindowFrame>
        <ConnectionNotice hasDay isAwaited />
      </WindowFrame>
    ),
  },
} satisfies Entry;
