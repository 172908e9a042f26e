/*
 * Styles a layer without height that sticks to the left edge of the visible days while the grid
 * scrolls beneath. It keeps clear of the side column, whose width depends on the window, and
 * starts at 0 with the side menu or for a single person. The right-hand variant sticks out at 100%
 * and is shifted back by its own width; its tripled selector outweighs the other left offsets.
 */
import styled from 'styled-components';
import {
  inNarrowWindow,
  inSingleUserSchedule,
  NARROW_SIDE_COLUMN_WIDTH,
  ownProps,
  SIDE_COLUMN_WIDTH,
} from './layout';

type PinTargetProps = { isSideMenuDisplayed?: boolean };

/** Holds the titles and arrows of items that begin out of sight. */
export const PinTarget = styled.div.withConfig(ownProps('isSideMenuDisplayed'))<PinTargetProps>`
  position: sticky;
  left: ${({ isSideMenuDisplayed }) => (isSideMenuDisplayed ? 0 : SIDE_COLUMN_WIDTH)}px;
  z-index: 10000000;
  width: ${SIDE_COLUMN_WIDTH}px;
  height: 0;
  pointer-events: none;

  ${inNarrowWindow} {
    left: ${({ isSideMenuDisplayed }) => (isSideMenuDisplayed ? 0 : NARROW_SIDE_COLUMN_WIDTH)}px;
    width: ${NARROW_SIDE_COLUMN_WIDTH}px;
  }
  ${inSingleUserSchedule} {
    left: 0;
  }

  &.pin-target-left,
  &.pin-target-right {
    top: 27px;
    width: 120px;
    height: 24px;
    /* Around its arrow the pointer reaches the header, whatever the place takes. */
    visibility: hidden;
  }
  &&&.pin-target-right,
  ${inSingleUserSchedule}.pin-target-right {
    left: 100%;
    display: flex;
    justify-content: flex-end;
    transform: translate(-100%, -100%);
  }
`;
