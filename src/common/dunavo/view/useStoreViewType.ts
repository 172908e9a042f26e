import { useCallback, useLayoutEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import { useCallbackRef } from '@/libs/hooks/useCallbackRef';
import { setLogTimeViewAction, setViewTypeAction } from '../../actions/appInfo/actionCreators';
import {
  selectIsLogTimeViewType,
  selectScheduleViewType,
} from '../../selectors/appInfo/scheduleView';
import type { ScheduleViewType } from '../../state/appInfo';

type Visit = {
  /** Whether the page's path is one of a schedule. */
  isTimeline: boolean;
  /** The user's own time is always shown by people. */
  logMyTimeView: boolean;
  preferredViewType: ScheduleViewType;
};

/** The store's view type, which every visit of the schedule begins anew, and its log-time flag. */
export const useStoreViewType = ({ isTimeline, logMyTimeView, preferredViewType }: Visit) => {
  const dispatch = useDispatch();
  const viewType = useSelector(selectScheduleViewType) ?? 'people';
  const logTimeViewType = useSelector(selectIsLogTimeViewType);

  const setViewType = useCallback(
    (next: ScheduleViewType) => {
      dispatch(setViewTypeAction(next));
    },
    [dispatch],
  );
  const setLogTimeViewType = useCallback(
    (next: boolean) => {
      dispatch(setLogTimeViewAction(next));
    },
    [dispatch],
  );

  const beginVisit = useCallbackRef((isOwnTime: boolean) => {
    const next = isOwnTime ? 'people' : preferredViewType;
    if (next !== viewType) setViewType(next);
  });
  useLayoutEffect(() => {
    if (isTimeline) beginVisit(logMyTimeView);
  }, [isTimeline, logMyTimeView, beginVisit]);

  return { viewType, setViewType, logTimeViewType, setLogTimeViewType };
};
