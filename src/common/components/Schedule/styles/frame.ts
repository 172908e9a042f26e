import styled from 'styled-components';
import { MIN_OWN_DAY_WIDTH } from '@/common/dunavo/view/viewPreferences';
import { isSafari } from '@/libs/web/detect';
import { Styles as WeekRangePicker } from '../../WeekRangePicker/Styles';
import { type GridDays, getGridBackground, getWeekBackground } from './gridBackground';
import {
  besideSideColumn,
  DISABLED_ANIMATION,
  HEADER_HEIGHT,
  inLogTimeView,
  inNarrowWindow,
  inSingleUserSchedule,
  NARROW_SIDE_COLUMN_WIDTH,
  ownProps,
  PRINTED_WIDTH,
  SIDE_COLUMN_WIDTH,
} from './layout';
import { RowGroup } from './rows';

/** In the view of logged time, the only day width at which a week may be wider than the window. */
const SCROLLED_DAY_WIDTH = MIN_OWN_DAY_WIDTH;
/** What the window has beside the schedule. */
const NAVIGATION_WIDTH = 60;

/** The outer box; its element has the id that the other pieces look for. */
export const ScheduleContainer = styled.div`
  position: absolute;
  top: -4px;
  width: 100%;

  @media (max-width: 850px) {
    ${WeekRangePicker.RangeLabelContainer} {
      display: none;
    }
  }
  @media (max-width: 980px) {
    ${WeekRangePicker.TodayButton}, ${WeekRangePicker.ArrowsContainer} {
      display: none;
    }
  }
  @media print {
    position: relative;
  }
`;

type ScrollWrapperProps = { headerHeight: number; dayWidth: number; disableAnimation?: boolean };

/** What the user scrolls, in both directions. */
export const ScrollWrapper = styled.div
  .withConfig(ownProps('headerHeight', 'dayWidth', 'disableAnimation'))
  .attrs<ScrollWrapperProps>(({ disableAnimation }) => ({
    className: disableAnimation ? DISABLED_ANIMATION : undefined,
  }))`
  width: 100%;
  height: calc(
    var(--screen-height) - var(--app-margin-top, 0px) - ${({ headerHeight }) => headerHeight}px
  );
  overflow: auto;
  user-select: none;

  @media screen {
    ${inSingleUserSchedule} {
      width: calc(100vw - ${NAVIGATION_WIDTH - 1}px);
    }
    ${inLogTimeView} {
      overflow-x: ${({ dayWidth }) => (dayWidth === SCROLLED_DAY_WIDTH ? 'auto' : 'hidden')};
    }
  }
  @media screen and (max-width: 767px) {
    ${inSingleUserSchedule} {
      width: 100%;
      overflow-x: auto;
    }
  }
  @media print {
    ${besideSideColumn((width) => `width: calc(var(${PRINTED_WIDTH}, 100% - ${width}px) + ${width}px);`)}
    height: auto;
    overflow: visible;
  }

  ${isSafari ? '&' : `&.${DISABLED_ANIMATION}`} ${RowGroup} {
    transition: none;
  }
`;

/** The header strip above the rows; on paper, above those of each sheet. */
export const StickyTop = styled.div`
  position: sticky;
  top: 0;
  z-index: 1000;
  width: calc(100% - 1px);
  height: ${HEADER_HEIGHT}px;

  @media print {
    position: relative;
    display: table-header-group;
    break-inside: avoid;
  }
`;

/** The days behind the rows. */
export const GridContainer = styled.div.withConfig(ownProps('dayWidth', 'numDays'))<GridDays>`
  border-bottom: 1px solid ${({ theme }) => theme.stroke1};
  background-origin: content-box;
  background-clip: content-box;
  ${getWeekBackground}
  ${({ dayWidth }) => getGridBackground(dayWidth)}
  ${besideSideColumn((width) => `padding-left: ${width}px;`)}

  @media print {
    display: none;
  }
`;

type ContentWrapperProps = { height: number; scrollbarSize: number };

/** The rows' own area, below the header strip. */
export const ContentWrapper = styled.div
  .withConfig(ownProps('height', 'scrollbarSize'))
  .attrs<ContentWrapperProps>(({ height, scrollbarSize }) => ({
    // Rows change it while the user scrolls, when a new rule would restyle the whole page.
    style: { height: height - scrollbarSize },
  }))`
  position: absolute;
  top: ${HEADER_HEIGHT}px;
  width: calc(100vw - ${({ scrollbarSize }) => NAVIGATION_WIDTH + scrollbarSize}px);
  ${besideSideColumn((width) => `left: ${width}px;`)}

  ${RowGroup}:first-child {
    border-top: 0;
  }
  @media print {
    position: relative;
    top: 0;
    display: table-row-group;
    width: auto;
    height: auto !important;
  }
`;

/** What the tooltips of the grid keep inside. */
export const TooltipBoundary = styled.div.withConfig(ownProps('headerHeight'))<{
  headerHeight: number;
}>`
  position: absolute;
  top: ${({ headerHeight }) => headerHeight}px;
  left: ${SIDE_COLUMN_WIDTH}px;
  width: calc(100vw - ${SIDE_COLUMN_WIDTH}px);
  height: 100vh;

  ${inNarrowWindow} {
    left: ${NARROW_SIDE_COLUMN_WIDTH}px;
    width: calc(100vw - ${NARROW_SIDE_COLUMN_WIDTH}px);
  }
  ${inSingleUserSchedule} {
    left: 0;
    width: calc(100vw - ${NAVIGATION_WIDTH}px);
  }
  @media print {
    display: none;
  }
`;

/** All that is scrolled. As a table, it has its header on every sheet of paper. */
export const Content = styled.div`
  position: relative;

  @media print {
    ${ScrollWrapper} > & {
      width: 100% !important;
      overflow: hidden;
    }
  }
`;
