/*
 * Shows the timeline's Empty inside a window frame, with a 90 px spacer that pushes it down from
 * the top.
 */
import { Empty } from '@/page/routes/Timeline/Empty';
import type { Entry } from '../Entry';
import { WindowFrame } from '../WindowFrame';

export default {
  title: 'Day without tasks',
  group: 'Screens',
  isAlwaysLight: true,
  overflowsBecause: 'the pattern that fills the cloud is larger than its tile',
  states: {
    list: (
      <WindowFrame>
        <div style={{ height: 90 }} />
        <Empty />
      </WindowFrame>
    ),
  },
} satisfies Entry;
