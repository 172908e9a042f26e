import ProgressBar from '@/ui/deprecated/ProgressBar';
import type { Entry } from '../Entry';

export default {
  title: 'Progress bar',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    'as told: 0, 40, 100 %': [0, 40, 100].map((value) => (
      <ProgressBar key={value} value={value} autotune={false} />
    )),
    'creeping on by itself': <ProgressBar />,
  },
} satisfies Entry;
