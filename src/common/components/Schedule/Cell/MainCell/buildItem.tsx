/*
 * Maps one item of a cell to the React element that draws it, by the item's type. Selections and
 * dragged placeholders are settled first, since they look the same whatever they stand for; the
 * rest goes through the switch. Each branch checks for the row or store data that its component
 * needs and gives null without them, so callers must expect null. Props used by several components
 * are gathered once at the top and spread into them.
 */
import type { ComponentProps, ReactElement } from 'react';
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
  // Without an hourHeight the components get 0, not undefined.
  const { actions, dayWidth, hourHeight = 0, row, reduxData, linkedArrowTargetRef } = props;
  const { cells, wrapperRef, scrollWrapperRef, boundaryRef } = extraProps;
  // Turns null into undefined, so the components see a single form of "no single day".
  const suvSingleDay = extraProps.suvSingleDay ?? undefined;
  const { key } = i;
  const size = { dayWidth, hourHeight };
  // Shared by the kinds that take size, actions and a boundary; the simpler marks get their few
  // props one by one.
  const bar = { ...size, actions, boundaryRef };

  // fullDay comes from the caller, because a selection is drawn as a full day while a dragged item
  // goes by its own entity.
  const buildPlaceholder = (item: CellItem, fullDay: boolean) => (
    <PlaceholderItem
      key={key}
      {...size}
      item={item}
      fullDay={fullDay}
      actions={actions}
      row={row}
      reduxData={reduxData}
      suvSingleDay={suvSingleDay}
      cells={cells}
      linkedArrowTargetRef={linkedArrowTargetRef}
      wrapperRef={wrapperRef}
    />
  );

  // Serves both real holidays and time off that comes from a regional holiday. It needs the row
  // but no store data.
  const buildHoliday = (item: ComponentProps<typeof HolidayItem>['item']) =>
    row ? (
      <HolidayItem
        key={key}
        item={item}
        actions={actions}
        dayWidth={dayWidth}
        row={row}
        suvSingleDay={suvSingleDay}
      />
    ) : null;

  // Must return here in both cases: the switch has no branch for a selection. Neither the row nor
  // the store data is required.
  if (i.type === 'selection') return isSelectedInRow(i, row) ? buildPlaceholder(i, true) : null;
  // An item that is dragged but doesn't land in this row goes on to the switch and is drawn as its
  // ordinary kind. A task of project 9 in the projects view, under a person's row of project 7,
  // thus stays a task.
  if ('isPlaceholder' in i && i.isPlaceholder && row && reduxData) {
    // Not every entity has full_day, hence the check with in before it is read.
    const isFullDay = 'full_day' in i.entity && Boolean(i.entity.full_day);
    if (isLandingInRow(i, row, extraProps.viewType)) return buildPlaceholder(i, isFullDay);
  }

  switch (i.type) {
    case 'loggedTime': {
      // A view may bring its own card for logged time; it gets the same props as the default one
      // and the same guard below.
      const LoggedTimeItem = props.customLoggedTimeItem ?? gridItems.LoggedTimeItem;
      if (!row || !reduxData) return null;
      const { logMyTimeView, isTimer, itemIdx } = extraProps;
      const { itemsInited } = props;
      return (
        <LoggedTimeItem
          key={key}
          {...bar}
          item={i}
          row={row}
          reduxData={reduxData}
          suvSingleDay={suvSingleDay}
          logMyTimeView={logMyTimeView}
          isTimer={isTimer}
          itemIdx={itemIdx}
          itemsInited={itemsInited}
        />
      );
    }
    // Tasks alone are told whether they stand in the projects view.
    case 'task':
      if (!row || !reduxData) return null;
      return (
        <EntityItem
          key={key}
          {...bar}
          item={i}
          row={row}
          reduxData={reduxData}
          suvSingleDay={suvSingleDay}
          cells={cells}
          wrapperRef={wrapperRef}
          linkedArrowTargetRef={linkedArrowTargetRef}
          isProjectPlanView={extraProps.viewType === 'projects'}
        />
      );
    case 'timeoff': {
      // Has to come before the guard: a regional holiday is drawn even without reduxData, as long
      // as there is a row.
      if (i.entity.region_holiday_id) return buildHoliday(i);
      if (!row || !reduxData) return null;
      const { rowMeta } = props;
      const { printMode } = extraProps;
      return (
        <EntityItem
          key={key}
          {...bar}
          item={i}
          row={row}
          rowMeta={rowMeta}
          reduxData={reduxData}
          suvSingleDay={suvSingleDay}
          cells={cells}
          printMode={printMode}
        />
      );
    }
    case 'holiday':
      return buildHoliday(i);
    case 'nonWorkDay':
      if (!row) return null;
      return (
        <NonWorkDayItem
          key={key}
          item={i}
          actions={actions}
          dayWidth={dayWidth}
          row={row}
          suvSingleDay={suvSingleDay}
        />
      );
    case 'lockedDay': {
      if (!row || !reduxData) return null;
      // Set per item by buildDayMarkers while an entity that begins on the same day is being
      // resized.
      const { isEntityResizing } = extraProps;
      return (
        <LockedDayItem
          key={key}
          item={i}
          dayWidth={dayWidth}
          row={row}
          reduxData={reduxData}
          suvSingleDay={suvSingleDay}
          isEntityResizing={isEntityResizing}
        />
      );
    }
    // Needs neither row nor store data, like overtime below, so both are drawn in any cell.
    case 'oneOff':
      return <OneOffItem key={key} item={i} dayWidth={dayWidth} suvSingleDay={suvSingleDay} />;
    case 'overtime':
      return (
        <OvertimeItem
          key={key}
          item={i}
          {...size}
          suvSingleDay={suvSingleDay}
          isForced={extraProps.isForced}
        />
      );
    // Milestones, phases and statuses wait for the store data but not for a row.
    case 'milestone':
      if (!reduxData) return null;
      return (
        <MilestoneItem
          key={key}
          {...bar}
          item={i}
          reduxData={reduxData}
          wrapperRef={wrapperRef}
          scrollWrapperRef={scrollWrapperRef}
        />
      );
    case 'phase':
      // PhaseItem isn't handed the store data, yet it is held back until that is there, as its
      // neighbours are.
      if (!reduxData) return null;
      return (
        <PhaseItem
          key={key}
          {...bar}
          item={i}
          wrapperRef={wrapperRef}
          scrollWrapperRef={scrollWrapperRef}
        />
      );
    case 'status':
      if (!reduxData) return null;
      return (
        <StatusItem
          key={key}
          item={i}
          dayWidth={dayWidth}
          actions={actions}
          boundaryRef={boundaryRef}
          user={reduxData.user}
        />
      );
    // No guard here: a time range is drawn without a row or store data, and takes its height from
    // the cell.
    case 'timeRange': {
      const { totalHeight } = props;
      const { singleUserView, dates } = extraProps;
      return (
        <TimeRangeItem
          key={key}
          item={i}
          dayWidth={dayWidth}
          actions={actions}
          totalHeight={totalHeight}
          wrapperRef={wrapperRef}
          scrollWrapperRef={scrollWrapperRef}
          singleUserView={singleUserView}
          dates={dates}
        />
      );
    }
    // An unknown kind draws nothing rather than failing.
    default:
      return null;
  }
};

export default buildItem;
