import { getDiagonalStripeGradient } from '@/libs/web/getDiagonalStripeGradient';
import { Primary, ZEP } from '../../Kestova/Colors';
import { colors } from '../colors';

const { Surf5 } = ZEP.Lt.Surface;
const { Disabled: CAP, Primary: TODAY } = ZEP.Lt.Emphasis;
const { charcoalGrey, slateGrey, black25, white, grey } = colors;

const calendar = `
  .DateRangePicker {
    position: relative;
    display: inline-block;
    margin-bottom: 10px;
    user-select: none;
  }
  .DateRangePicker * {
    box-sizing: border-box;
  }
  .DateRangePicker table {
    border-collapse: collapse;
  }
  .DateRangePicker tbody {
    background: transparent;
  }
  .DateRangePicker td {
    border: 0;
    overflow: hidden;
  }

  .DateRangePicker__HelpMessage {
    margin-bottom: 8px;
    color: #52575e;
    font-size: 14px;
  }
  .DateRangePicker__Legend {
    margin: 0;
    padding: 0;
    list-style: none;
    color: #52575e;
    font-size: 14px;
  }
  .DateRangePicker__LegendItem {
    display: inline;
    margin-right: 20px;
  }
  .DateRangePicker__LegendItemColor {
    display: inline-block;
    margin-right: 6px;
    vertical-align: -2px;
    width: 14px;
    height: 14px;
    border: 1px solid ${black25};
    border-radius: 50%;
  }
  .DateRangePicker__LegendItemColor--selection {
    background: #ed5434;
  }

  .DateRangePicker__PaginationArrow {
    position: absolute;
    z-index: 1;
    top: 13px;
    padding: 6px;
    border: 0;
    background: none;
    cursor: pointer;
  }
  .DateRangePicker__PaginationArrow--is-disabled {
    opacity: 0.25;
    cursor: default;
  }
  .DateRangePicker__PaginationArrow--previous {
    left: 0;
  }
  .DateRangePicker__PaginationArrow--next {
    right: 0;
  }
  .DateRangePicker__PaginationArrow:hover {
    background: none;
  }
  .DateRangePicker__PaginationArrowIcon {
    display: block;
    width: 0;
    height: 0;
    border: solid transparent;
    border-width: 6px !important;
    color: #808080;
  }
  .DateRangePicker__PaginationArrowIcon--previous {
    border-right-color: currentColor;
  }
  .DateRangePicker__PaginationArrowIcon--next {
    border-left-color: currentColor;
  }
  .DateRangePicker__PaginationArrow:hover .DateRangePicker__PaginationArrowIcon {
    color: black;
  }

  .DateRangePicker__Month {
    display: inline-block;
    width: 240px;
    margin: 8px 0;
    color: #333;
    user-select: none;
  }
  .DateRangePicker__Month:nth-child(5) {
    margin-left: 30px;
  }
  .DateRangePicker__Month > :first-child {
    font-size: 18px;
  }
  .DateRangePicker__MonthDates {
    width: 100%;
    margin-top: 10px;
  }
  .DateRangePicker__WeekdayHeading,
  .DateRangePicker__Date {
    width: 14.285714285714286%;
    padding: 10px 0;
    font-size: 14px;
    line-height: 1;
    text-align: center;
  }
  .DateRangePicker__WeekdayHeading {
    border-bottom: 0;
    color: #9ea6aa;
    font-weight: 400;
    text-transform: uppercase;
  }
  .DateRangePicker__WeekdayHeading abbr {
    color: #9ea6aa;
    text-decoration: none;
    cursor: pointer;
  }
`;

// A date's layers from below: its states, the connectors of a range, the selection, the hover
// square, the number. Each date stacks its own.
const dates = `
  .DateRangePicker__Date {
    position: relative;
    z-index: 0;
    overflow: hidden;
    cursor: pointer;
  }
  .DateRangePicker__Date--otherMonth {
    opacity: 0.25;
  }
  .DateRangePicker__Date--is-selected {
    z-index: 1;
    color: ${white};
  }
  .DateRangePicker__Date--is-highlighted {
    color: #333;
  }
  .DateRangePicker__Date--is-locked {
    background: #f8f8f8;
  }
  .DateRangePicker__MonthDates .DateRangePicker__Date {
    color: ${charcoalGrey};
  }
  .DateRangePicker__MonthDates .DateRangePicker__Date--otherMonth {
    opacity: 0;
    pointer-events: none;
  }
  .DateRangePicker__Date--is-disabled {
    background: ${getDiagonalStripeGradient(colors.midGrey, -45)};
    background-size: 5px 5px;
    color: ${black25} !important;
    cursor: default;
  }

  .DateRangePicker__HalfDateStates,
  .DateRangePicker__FullDateStates {
    position: absolute;
    z-index: -2;
    inset: 0;
  }
  .DateRangePicker__HalfDateStates {
    inset: -50px;
    transform: rotate(30deg);
  }
  .DateRangePicker__CalendarDatePeriod {
    position: absolute;
    top: 0;
    bottom: 0;
  }
  .DateRangePicker__CalendarDatePeriod--am {
    left: 0;
    right: 50%;
  }
  .DateRangePicker__CalendarDatePeriod--pm {
    left: 50%;
    right: 0;
  }

  .DateRangePicker__DateLabel {
    position: relative;
    z-index: 2;
    display: block;
    width: 100%;
    text-align: center;
  }
  .DateRangePicker__DateLabel:has(+ .DateRangePicker__CalendarSelection--single) {
    color: ${white};
  }
  .DateRangePicker__Date--today .DateRangePicker__DateLabel::after {
    content: '';
    position: absolute;
    bottom: -5px;
    left: calc(50% - 2px);
    width: 4px;
    height: 4px;
    border-radius: 50%;
    background: ${TODAY};
    pointer-events: none;
  }

  .DateRangePicker__Date:not(.DateRangePicker__Date--is-disabled, .DateRangePicker__Date--is-unselectable):hover {
    color: ${charcoalGrey} !important;

    .hover-bg {
      position: absolute;
      z-index: 1;
      top: 2px;
      left: calc(50% - 15px);
      width: 30px;
      height: 30px;
      border-radius: 8px;
      background: ${Primary.Zorl.Light[4]};
    }
    &.DateRangePicker__Date--is-selected .DateRangePicker__DateLabel {
      color: #333;
    }
  }
`;

/** Where a selection and a highlight lie in their date. */
const shapes = (box: string) => `
  ${box} {
    position: absolute;
    top: 5px;
    bottom: 5px;
  }
  .DateRangePicker__Date--otherMonth ${box} {
    opacity: 0.5;
  }
  ${box}--start {
    left: 5px;
    right: 0;
    border-right-width: 0;
    border-radius: 5px 0 0 5px;
  }
  ${box}--end {
    left: 0;
    right: 5px;
    border-left-width: 0;
    border-radius: 0 5px 5px 0;
  }
  ${box}--segment {
    left: 0;
    right: 0;
    border-left-width: 0;
    border-right-width: 0;
  }
  ${box}--single {
    left: 5px;
    right: 5px;
    border-radius: 8px;
  }
`;

const selection = `
  .DateRangePicker__CalendarSelection {
    border: 1px solid #eb401d;
    background: #ed5434;
  }
  ${shapes('.DateRangePicker__CalendarSelection')}

  .DateRangePicker__Date--is-selected {
    .DateRangePicker__CalendarSelection {
      inset: 2px;
      border: 0;
      background: ${slateGrey};
    }
    .DateRangePicker__CalendarSelection--segment {
      left: 0;
      right: 0;
      background: ${Surf5};
    }
    .DateRangePicker__CalendarSelection--start,
    .DateRangePicker__CalendarSelection--end {
      border-radius: 8px;
      background: ${CAP};
    }
    .DateRangePicker__CalendarSelection--start::after,
    .DateRangePicker__CalendarSelection--end::after {
      content: '';
      position: absolute;
      z-index: -1;
      top: 0;
      bottom: 0;
      width: 8px;
      background: ${Surf5};
    }
    .DateRangePicker__CalendarSelection--start::after {
      right: -2px;
    }
    .DateRangePicker__CalendarSelection--end::after {
      left: -2px;
    }
  }

  .DateRangePicker__Date--weekend--is-selected:first-child {
    .DateRangePicker__CalendarSelection {
      left: 3px;
    }
    .DateRangePicker__CalendarSelection--segment {
      border-radius: 8px 0 0 8px;
    }
    .DateRangePicker__CalendarSelection--end::after {
      display: none;
    }
  }
  .DateRangePicker__Date--weekend--is-selected:last-child {
    .DateRangePicker__CalendarSelection--segment {
      right: 2px;
      border-radius: 0 8px 8px 0;
    }
    .DateRangePicker__CalendarSelection--start::after {
      display: none;
    }
  }

  .tavro-single-datepicker-container .DateRangePicker__Date--is-selected {
    .DateRangePicker__CalendarSelection {
      background: ${slateGrey};
    }
    .DateRangePicker__DateLabel {
      color: ${white};
    }
    .DateRangePicker__DateLabel::after {
      background: ${grey};
    }
  }
`;

const highlight = `
  .DateRangePicker__CalendarHighlight {
    border: 1px solid ${black25};
    background: rgba(255, 255, 255, 0.25);
  }
  ${shapes('.DateRangePicker__CalendarHighlight')}
  .DateRangePicker__CalendarHighlight--single {
    border-color: #eb401d;
    background: ${white};
  }
  .DateRangePicker__MonthDates .DateRangePicker__CalendarHighlight--single {
    display: none !important;
  }
`;

/** The look of the month calendar, whose parts carry class names alone. */
export const DateRangePickerGlobalStyle = [calendar, dates, selection, highlight].join('');
