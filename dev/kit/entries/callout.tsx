/*
 * Shows the older callout in two ways: as bare bubbles that stand in the page without an anchor,
 * and as a whole callout tied to a button. The bubbles hold no state and differ by their props
 * alone. The whole one is controlled by a single flag: the button sets it, and each way of closing
 * clears it through the same function.
 */
import { type ComponentProps, useState } from 'react';
import { noop } from '@/libs/utils/noop';
import { Button } from '@/ui/components/Button/Button';
import { Callout } from '@/ui/deprecated/Callout';
import { TextButton } from '@/ui/deprecated/Kestova/Buttons';
import TooltipNotification from '@/ui/deprecated/TooltipNotification';
import type { Entry } from '../Entry';

/**
 * What a state passes is spread after the defaults of Bubble and wins over them. A `style`
 * replaces the default one whole, so it has to bring its own `position` and margin.
 */
type BubbleProps = ComponentProps<typeof TooltipNotification>;

/** As it stands without an anchor. */
const Bubble = ({ children = 'Saved for later', ...props }: BubbleProps) => (
  <TooltipNotification width={180} style={{ position: 'relative', margin: 12 }} {...props}>
    <div style={{ padding: '16px 32px 16px 16px', overflowWrap: 'anywhere' }}>{children}</div>
  </TooltipNotification>
);

/**
 * Nothing that this entry draws bears the name "gone"; the button's `data-callout-id` begins with
 * the second id, "new-week".
 */
const ANCHORS = {
  anchors: [
    { id: 'gone', config: { position: 'top' } },
    { id: 'new-week', config: { position: 'bottom', alignment: 'start', arrowPosition: '15%' } },
  ],
} satisfies ComponentProps<typeof Callout>['anchorData'];

const Announcement = () => {
  // Starts as true, so the callout can be seen without a press.
  const [isShown, setIsShown] = useState(true);
  // Sets false instead of toggling: if two ways of closing answer the same press, the second
  // changes nothing.
  const close = () => setIsShown(false);
  return (
    <div style={{ width: 400, height: 280 }}>
      <Button
        appearance="secondary-mirl"
        data-callout-id="new-week-button"
        onClick={() => setIsShown(true)}
      >
        Open the week
      </Button>
      <Callout anchorData={ANCHORS} visible={isShown} onClose={close}>
        <Callout.Content>
          <div>
            <Callout.Title>Your week at a glance</Callout.Title>
            <Callout.Paragraph>
              See what you logged on each day, and what is left.
            </Callout.Paragraph>
            <a href="#week">How it works</a>
          </div>
        </Callout.Content>
        <Callout.ActionBar>
          <TextButton onClick={close}>Got it</TextButton>
        </Callout.ActionBar>
        <Callout.Close onClick={close} />
      </Callout>
    </div>
  );
};

export default {
  title: 'Callout',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    announcement: <Announcement />,
    'on each side of its anchor': (['top', 'right', 'bottom', 'left'] as const).map((position) => (
      <Bubble key={position} position={position} onClose={noop} />
    )),
    'with a border': (['top', 'right', 'bottom', 'left'] as const).map((position) => (
      <Bubble
        key={position}
        position={position}
        borderColor="#1A90DC"
        borderWidth={2}
        bgColor="#EAF4FD"
        arrowPosition="30%"
        showClose={false}
      />
    )),
    'long words': (
      <Bubble>
        Donaudampfschifffahrtsgesellschaftskapitänsmütze, and everything else that was left on board
      </Bubble>
    ),
  },
} satisfies Entry;
