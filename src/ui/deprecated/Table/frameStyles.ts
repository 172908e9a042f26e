/*
 * Lays out the frame that fills the window beside the side bar, with a box inside it that scrolls
 * the rows. The frame is the container that `100cqw` in the body refers to, so the body keeps the
 * frame's width even when a scrollbar narrows the scrolling box. In print the fixed position and
 * the clipping are dropped, so that rows can run on over several pages.
 */
import styled from 'styled-components';
import { respondTo } from '../Theme/media';

/**
 * Used both as the offset and in the width, which must agree for the frame to end at the window's
 * right edge.
 */
const SIDE_BAR = '60px';

export const Table = styled.div`
  position: fixed;
  top: calc(60px + var(--app-margin-top, 0px));
  bottom: 0;
  left: ${SIDE_BAR};
  display: flex;
  flex-direction: column;
  align-items: center;
  container-type: inline-size;
  width: calc(100% - ${SIDE_BAR});
  ${({ theme }) => theme.antialias}

  &,
  * {
    box-sizing: border-box;
  }
  ${respondTo('small')(`
    left: 0;
    width: 100%;
  `)}
  @media print {
    position: static;
    width: 100%;
  }
`;

export const TableBodyWrapper = styled.div`
  /* Menus of the header open over the rows. */
  isolation: isolate;
  display: flex;
  flex: 1 1 auto;
  align-items: flex-start;
  width: 100%;
  min-height: 0;
  overflow: hidden auto;

  @media print {
    overflow: visible;
  }
`;

export const TableBody = styled.div`
  flex: none;
  /* Not of what a scrollbar leaves: the rows are as wide as the header. */
  width: 100cqw;
  min-height: 100%;
  padding: 0 33px;

  > [data-table-list] {
    margin-bottom: 40px;
  }
  ${respondTo('small')('padding: 0;')}
  @media print {
    > [data-table-list] {
      width: 100% !important;
      max-width: none !important;
    }
  }
`;
