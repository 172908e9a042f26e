import { Button } from '@/ui/components/Button/Button';
import { Tooltip, TooltipExplainerContent, TooltipVariants } from '@/ui/components/Tooltip';
import type { Entry } from '../Entry';

const variants = Object.values(TooltipVariants);
const trigger = <Button appearance="secondary-mirl">Week 20</Button>;

const explanation = (
  <TooltipExplainerContent>
    Hours that are planned but not logged yet count towards this week’s capacity.
  </TooltipExplainerContent>
);

export default {
  title: 'Tooltip',
  group: 'Newer kit',
  isAlwaysLight: true,
  states: {
    ...Object.fromEntries(
      variants.map((variant) => [
        variant,
        <Tooltip key={variant} open variant={variant} placement="right" content="32 h planned">
          {trigger}
        </Tooltip>,
      ]),
    ),
    'an explanation': (
      <div style={{ padding: '24px 0' }}>
        <Tooltip open placement="right" content={explanation}>
          {trigger}
        </Tooltip>
      </div>
    ),
    'on each side': (
      <div style={{ display: 'flex', gap: 24, padding: '56px 128px' }}>
        {(['left', 'top', 'bottom', 'right'] as const).map((placement) => (
          <Tooltip key={placement} open placement={placement} variant="learn" content="Next week">
            {trigger}
          </Tooltip>
        ))}
      </div>
    ),
    'in use': <Tooltip content="32 h planned">{trigger}</Tooltip>,
  },
} satisfies Entry;
