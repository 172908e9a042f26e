/*
 * Connects one person's insight in the store to the button that logs the remaining tasks. The hook
 * takes a list of people, so the single id is wrapped in one, and its isLoading is passed on for
 * the time of the request.
 */
import { getUser } from '@/common/selectors/currentUser/getUser';
import { useAppSelectorStrict } from '@/common/store';
import { TIME_FORMAT } from '@/libs/constants/time';
import { getHoursDisplayFormat } from '@/libs/hours/hoursDisplayFormat';
import { useLogAllTasksInTimeRange } from '../../hooks/useLogAllTasksInTimeRange';
import { InsightForLogTeam } from '../../insights/InsightForLogTeam';
import { selectPersonInsight } from './timeRangeInsights';

/** What is left to log in the time range; a press logs it. */
export const LogTeamInsight = ({ personId }: { personId: number }) => {
  const insight = useAppSelectorStrict((state) => selectPersonInsight(state, personId));
  // Falls back to the time format when the preferences yield none.
  const hoursDisplayFormat = useAppSelectorStrict(
    (state) => getHoursDisplayFormat(getUser(state).prefs) ?? TIME_FORMAT.time,
  );
  const { logAllTasksInTimeRange, isLoading } = useLogAllTasksInTimeRange();
  return (
    <InsightForLogTeam
      insight={insight}
      hoursDisplayFormat={hoursDisplayFormat}
      isLoading={isLoading}
      onClick={() => void logAllTasksInTimeRange({ peopleIds: [personId] })}
    />
  );
};
