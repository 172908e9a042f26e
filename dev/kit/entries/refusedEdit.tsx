import { ConfirmModalProvider } from '@/page/components/ConfirmModalProvider';
import { tellOfFailure } from '@/page/components/TimerSchedule/actions/persistChanges/tellOfFailure';
import { useHostDialogs } from '@/page/components/TimerSchedule/useHostDialogs';
import { Button } from '@/ui/deprecated/Button/Button';
import type { Entry } from '../Entry';

const Refusal = ({ failure }: { failure: unknown }) => {
  const { confirm } = useHostDialogs({});
  return (
    <Button appearance="secondary" onClick={() => tellOfFailure(confirm, failure)}>
      Log time
    </Button>
  );
};

const refuse = (failure: unknown) => (
  <ConfirmModalProvider>
    <Refusal failure={failure} />
  </ConfirmModalProvider>
);

export default {
  title: 'Refused edit of the schedule',
  group: 'Screens',
  isAlwaysLight: true,
  states: {
    'With a reason': refuse(new Error('Time can’t be logged before the project starts.')),
    'With several': refuse([
      { field: 'hours', message: 'The hours are more than a day has.' },
      { field: 'date', message: 'The day is locked.' },
    ]),
    'With a web page for an answer': refuse(new Error('<html></html>')),
    'Of old data': refuse([{ message: 'Unknown task_id' }]),
  },
} satisfies Entry;
