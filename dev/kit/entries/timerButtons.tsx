/*
 * Shows the looks of the timer's start and stop, edit and info buttons as named states of one kit
 * entry. The states are ready elements with fixed props and handlers that do nothing, so a press
 * runs no command and isActive stays as written here.
 */
import { noop } from '@/libs/utils/noop';
import { TimerEditButton } from '@/page/components/TimerEditButton';
import { TimerInfoButton } from '@/page/components/TimerInfoButton';
import { TimerStateButton } from '@/page/components/TimerStateButton';
import type { Entry } from '../Entry';

const commands = { onStart: noop, onStop: noop };

export default {
  title: 'Timer buttons',
  group: 'Day',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    start: <TimerStateButton {...commands} isActive={false} />,
    stop: <TimerStateButton {...commands} isActive />,
    locked: <TimerStateButton {...commands} isActive={false} isLocked />,
    'in the open drawer': (
      <div style={{ padding: '4px 8px 4px 0' }}>
        <TimerStateButton {...commands} isActive={false} isExtended />
      </div>
    ),
    edit: <TimerEditButton onClick={noop} />,
    info: <TimerInfoButton onClick={noop} color="#8290AA" />,
    'info on white text': <TimerInfoButton onClick={noop} color="#FFFFFF" />,
  },
} satisfies Entry;
