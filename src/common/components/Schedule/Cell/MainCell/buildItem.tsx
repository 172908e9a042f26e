import type { ReactElement } from 'react';
import type { CellItem } from '@/common/dunavo/types/cell';
import type { ScheduleActions } from '../../types/ScheduleActions';
import { gridItems } from './gridItems';
import EntityItem from './Item/EntityItem';
import HolidayItem from './Item/HolidayItem';
import { LockedDayItem } from './Item/LockedDayItem';
import { NonWorkDayItem } from './Item/NonWorkDayItem';
import { OneOffItem } from './Item/OneOffItem';
import { OvertimeItem } from './Item/OvertimeItem';
import type { CellProps, DrawnItem, ViewProps } from './ItemProps';
import { isLandingInRow, isSelectedInRow } from './landingPlaces';
import type { CellRecords } from './useCellRecords';

const { PlaceholderItem, MilestoneItem, PhaseItem, StatusItem, TimeRangeItem } = gridItems;

/** Chooses what draws an item of a cell; nothing for one that has no place in this cell. */
const buildItem = <Actions extends ScheduleActions, Records extends CellRecords>(
  props: CellProps<Actions, Records>,
  i: DrawnItem,
  extraProps: ViewProps,
): ReactElement | null => {
  const { actions, dayWidth, hourHeight = 0, row, reduxData, linkedArrowTargetRef } = props;
  const { cells, wrapperRef, scrollWrapperRef, boundaryRef } = extraProps;
  const suvSingleDay = extraProps.suvSingleDay ?? undefined;
  const { key } = i;
  const size = { dayWidth, hourHeight };

  const buildPlaceholder = (item: CellItem, fullDay: boolean) => (
    <PlaceholderItem
      key={key}
      {...{ ...size, item, fullDay, actions, row, reduxData }}
      {...{ suvSingleDay, cells, linkedArrowTargetRef, wrapperRef }}
    />
  );

  if (i.type === 'selection') return isSelectedInRow(i, row) ? buildPlaceholder(i, true) : null;
  if ('isPlaceholder' in i && i.isPlaceholder && row && reduxData) {
    const isFullDay = 'full_day' in i.entity && Boolean(i.entity.full_day);
    if (isLandingInRow(i, row, extraProps.viewType)) return buildPlaceholder(i, isFullDay);
  }

  switch (i.type) {
    case 'loggedTime': {
      const LoggedTimeItem = props.customLoggedTimeItem ?? gridItems.LoggedTimeItem;
      if (!row || !reduxData) return null;
      const { logMyTimeView, isTimer, itemIdx } = extraProps;
      const { itemsInited } = props;
      return (
        <LoggedTimeItem
          key={key}
          {...{ ...size, item: i, actions, row, reduxData, boundaryRef }}
          {...{ suvSingleDay, logMyTimeView, isTimer, itemIdx, itemsInited }}
        />
      );
    }
    case 'task':
      if (!row || !reduxData) return null;
      return (
        <EntityItem
          key={key}
          {...{ ...size, item: i, actions, row, reduxData, boundaryRef }}
          {...{ suvSingleDay, cells, wrapperRef, linkedArrowTargetRef }}
          isProjectPlanView={extraProps.viewType === 'projects'}
        />
      );
    case 'timeoff': {
      if (!row) return null;
      if (i.entity.region_holiday_id) {
        return <HolidayItem key={key} item={i} {...{ actions, dayWidth, row, suvSingleDay }} />;
      }
      if (!reduxData) return null;
      const { rowMeta } = props;
      const { printMode } = extraProps;
      return (
        <EntityItem
          key={key}
          {...{ ...size, item: i, actions, row, rowMeta, reduxData, boundaryRef }}
          {...{ suvSingleDay, cells, printMode }}
        />
      );
    }
    case 'holiday':
      if (!row) return null;
      return <HolidayItem key={key} item={i} {...{ actions, dayWidth, row, suvSingleDay }} />;
    case 'nonWorkDay':
      if (!row) return null;
      return <NonWorkDayItem key={key} item={i} {...{ actions, dayWidth, row, suvSingleDay }} />;
    case 'lockedDay': {
      if (!row || !reduxData) return null;
      const { isEntityResizing } = extraProps;
      return (
        <LockedDayItem
          key={key}
          item={i}
          {...{ dayWidth, row, reduxData, suvSingleDay, isEntityResizing }}
        />
      );
    }
    case 'oneOff':
      return <OneOffItem key={key} item={i} {...{ dayWidth, suvSingleDay }} />;
    case 'overtime':
      return (
        <OvertimeItem
          key={key}
          item={i}
          {...{ ...size, suvSingleDay, isForced: extraProps.isForced }}
        />
      );
    case 'milestone':
      if (!reduxData) return null;
      return (
        <MilestoneItem
          key={key}
          {...{ ...size, item: i, actions, reduxData, boundaryRef, wrapperRef, scrollWrapperRef }}
        />
      );
    case 'phase':
      if (!reduxData) return null;
      return (
        <PhaseItem
          key={key}
          {...{ ...size, item: i, actions, boundaryRef, wrapperRef, scrollWrapperRef }}
        />
      );
    case 'status':
      if (!reduxData) return null;
      return (
        <StatusItem
          key={key}
          {...{ item: i, dayWidth, actions, boundaryRef, user: reduxData.user }}
        />
      );
    case 'timeRange': {
      const { totalHeight } = props;
      const { singleUserView, dates } = extraProps;
      return (
        <TimeRangeItem
          key={key}
          {...{ item: i, dayWidth, actions, totalHeight, wrapperRef, scrollWrapperRef }}
          {...{ singleUserView, dates }}
        />
      );
    }
    default:
      return null;
  }
};

export default buildItem;
