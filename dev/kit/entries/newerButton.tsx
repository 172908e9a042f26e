import { Button } from '@/ui/components/Button/Button';
import type { Entry } from '../Entry';

const APPEARANCES = [
  'primary',
  'secondary-zorl',
  'secondary-mirl',
  'ghost-zorl',
  'ghost-mirl',
  'clear-zorl',
  'clear-mirl',
  'critical-solid',
  'critical',
] as const;

export default {
  title: 'Button',
  group: 'Newer kit',
  isAlwaysLight: true,
  isPressable: true,
  states: Object.fromEntries(
    APPEARANCES.map((appearance) => [
      appearance,
      [
        <Button key="on" appearance={appearance}>
          Start timer
        </Button>,
        <Button key="off" appearance={appearance} disabled>
          Off
        </Button>,
      ],
    ]),
  ),
} satisfies Entry;
