import { Tag } from '@/ui/components/Tag/Tag';
import { IconUsers } from '@/ui/icons/essentials/IconUsers';
import type { Entry } from '../Entry';

const SIZES = ['large', 'default', 'compact', 'small'] as const;
const COLORS = ['default', 'primary', 'secondary', 'critical', 'disabled'] as const;

export default {
  title: 'Tag',
  group: 'Newer kit',
  isAlwaysLight: true,
  states: {
    ...Object.fromEntries(
      COLORS.map((color) => [
        color,
        [
          ...SIZES.map((size) => (
            <Tag key={size} size={size} color={color}>
              12 people
            </Tag>
          )),
          <Tag key="icon" size="icon" color={color}>
            <IconUsers size={16} />
          </Tag>,
        ],
      ]),
    ),
    'with an icon': (
      <Tag color="critical">
        <IconUsers size={16} />
        Nobody left
      </Tag>
    ),
  },
} satisfies Entry;
