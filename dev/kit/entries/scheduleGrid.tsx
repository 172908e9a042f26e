/*
 * Shows the schedule grid with sample people at several heights and day widths, and next to it two
 * smaller parts of the schedule: the bar above one person's week and the pointer pictures of the
 * edit modes. The flags are switched off while the module loads, before its states are created.
 */
import {
  SingleUserViewRow,
  TimeRangeInsightsContainer,
} from '@/common/components/Schedule/styles/bars';
import { getCursor } from '@/common/components/Schedule/styles/getCursor';
import { SampleGrid } from '@/common/components/Schedule/testing/SampleGrid';
import { switchFlagsOff } from '@/common/components/Schedule/testing/switchFlagsOff';
import { Styles } from '@/common/components/WeekRangePicker/Styles';
import { TaskEditMode } from '@/libs/constants/tasks';
import type { Entry } from '../Entry';

// A top-level await holds back the modules that import this one until the promise settles.
await switchFlagsOff();

const { TodayButton, RangeLabelContainer } = Styles;

export default {
  title: 'Schedule grid',
  group: 'Schedule',
  isAlwaysLight: true,
  overflowsBecause: 'the grid is scrolled',
  states: {
    'people and their weeks': <SampleGrid />,
    'a row being moved': <SampleGrid height={240} options={{ draggedRowId: 'person-2' }} />,
    months: <SampleGrid numPeople={3} height={210} dayWidth={27} />,
    'days of another width': <SampleGrid numPeople={3} height={210} dayWidth={140} />,
    'above the week of one person': (
      <div style={{ width: 900 }}>
        <SingleUserViewRow>
          <TodayButton type="button">Today</TodayButton>
          <RangeLabelContainer>06 May - 12 May</RangeLabelContainer>
          <TimeRangeInsightsContainer>32 of 40 h</TimeRangeInsightsContainer>
        </SingleUserViewRow>
      </div>
    ),
    'pointers of the edit modes': Object.values(TaskEditMode).flatMap((mode) => {
      // A mode without a picture gives an empty list, which flatMap drops, so no broken image
      // appears.
      const picture = getCursor(mode);
      return picture ? [<img key={mode} src={picture} alt={mode} title={mode} />] : [];
    }),
  },
} satisfies Entry;
