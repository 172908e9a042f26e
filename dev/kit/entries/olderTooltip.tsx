import { Button } from '@/ui/components/Button/Button';
import { useDragTooltipWarning } from '@/ui/deprecated/hooks/useDragTooltipWarning';
import { BottomHoverTooltip } from '@/ui/deprecated/Tooltip/BottomHoverTooltip';
import { TextTooltip, type TextTooltipProps } from '@/ui/deprecated/Tooltip/TextTooltip';
import { TooltipWithWarning } from '@/ui/deprecated/Tooltip/TooltipWithWarning';
import type { Entry } from '../Entry';

const trigger = <Button appearance="secondary-mirl">Design review</Button>;

const Open = (props: Omit<TextTooltipProps, 'children'>) => (
  <TextTooltip open placement="right" content="4 h on Wednesday" {...props}>
    {trigger}
  </TextTooltip>
);

const taskChain = (
  <>
    <strong>Linked tasks</strong>
    <br />
    Prototype, then Design review
  </>
);

const cross = (
  <div style={{ width: 20, borderRadius: 10, background: '#344765', lineHeight: '20px' }}>×</div>
);

const Locked = () => {
  const { isWarningVisible, isWarningForcedToBeHidden, warningMessage, ...drag } =
    useDragTooltipWarning();
  return (
    <TooltipWithWarning
      content="Logged on Monday"
      enabled
      shouldWarningBeVisible={isWarningVisible}
      shouldWarningForcedToBeHidden={isWarningForcedToBeHidden}
      warningMessage={warningMessage}
    >
      <Button
        appearance="secondary-mirl"
        onPointerDown={() => drag.onItemDragError('This day is locked')}
        onPointerUp={() => drag.onItemDragChange(false)}
      >
        Can’t be dragged
      </Button>
    </TooltipWithWarning>
  );
};

export default {
  title: 'Text tooltip',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    plain: <Open />,
    hover: <Open className="hover" />,
    hint: <Open className="hint" />,
    insight: <Open className="insight" />,
    'task-chain': (
      <div style={{ padding: '16px 0' }}>
        <Open className="task-chain" content={taskChain} />
      </div>
    ),
    'hint clear, over the edge': <Open className="hint clear" distance={-32} content={cross} />,
    'on each side': (
      <div style={{ display: 'flex', gap: 24, padding: '48px 104px' }}>
        {(['left', 'top', 'bottom', 'right'] as const).map((placement) => (
          <Open key={placement} className="hint" placement={placement} content="Next week" />
        ))}
      </div>
    ),
    'in use': (
      <>
        <TextTooltip content="Opens after 400 ms">{trigger}</TextTooltip>
        <TextTooltip content="Opens after 100 ms" delay={100} className="hint">
          <Button appearance="secondary-mirl">Prototype</Button>
        </TextTooltip>
        <BottomHoverTooltip title="A plain title">
          <Button appearance="secondary-mirl">Audio guide</Button>
        </BottomHoverTooltip>
        <BottomHoverTooltip title="">
          <Button appearance="secondary-mirl">Without a title</Button>
        </BottomHoverTooltip>
        <Locked />
        <TextTooltip className="hint" content="Design review of the page templates for Alder Books">
          <Button appearance="secondary-mirl">Long</Button>
        </TextTooltip>
      </>
    ),
  },
} satisfies Entry;
