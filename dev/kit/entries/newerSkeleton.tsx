import { SkeletonRectangle } from '@/ui/components/Skeleton';
import type { Entry } from '../Entry';

export default {
  title: 'Skeleton',
  group: 'Newer kit',
  isAlwaysLight: true,
  states: {
    'as wide as its place': (
      <div style={{ width: 280 }}>
        <SkeletonRectangle />
      </div>
    ),
  },
} satisfies Entry;
