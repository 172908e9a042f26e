import type { ComponentProps } from 'react';
import { RangeBar } from '@/ui/deprecated/Chart';
import { colors } from '@/ui/deprecated/Theme/colors';
import type { Entry } from '../Entry';

const draw = (key: string, props: ComponentProps<typeof RangeBar>) => (
  <div key={key} style={{ width: 420, height: 24 }}>
    <RangeBar {...props} />
  </div>
);

export default {
  title: 'Range bar',
  group: 'Charts',
  isAlwaysLight: true,
  states: {
    'how capacity is used': draw('capacity', {
      series: [
        { value: 18, color: 'teal' },
        { value: 6, color: 'dark-checker', borderColor: 'teal' },
        { value: 5, color: 'midTeal' },
        { value: 3, color: 'light-checker', borderColor: 'midTeal' },
        { value: 8, color: 'white', borderColor: 'grey', divider: true },
      ],
    }),
    'in percent, not all of it': draw('percent', {
      asPercent: true,
      series: [
        { value: 45, color: 'purple' },
        { value: 20, color: 'lightPurple' },
      ],
    }),
    'over stripes': (
      <div
        style={{ width: 420, height: 24, background: colors.timeoff, backgroundSize: '4px 4px' }}
      >
        <RangeBar
          series={[
            { value: 3, color: '#e62768' },
            { value: 2, color: 'timeoff', borderColor: 'medGrey' },
          ]}
        />
      </div>
    ),
    'one kind, nothing at all': [
      draw('one', { series: [{ value: 40 }] }),
      draw('nothing', { series: [{ value: 0, color: 'teal' }] }),
    ],
  },
} satisfies Entry;
