import styled, { css } from 'styled-components';
import { FOCUS_OUTLINE } from '../Kestova/Focus';

export const Container = styled.div`
  display: grid;
  min-width: min-content;
  max-width: 1280px;
`;

/** Stands in the columns of the table, whatever lies between. */
const inColumns = css`
  display: grid;
  grid-template-columns: subgrid;
  grid-column: 1 / -1;
`;

const line = css`
  ${inColumns}
  height: 36px;
  break-inside: avoid;
`;

/** On paper all lines are the table's own, so that each sheet ends between two of them. */
const dissolveOnPaper = css`
  @media print {
    display: contents;

    &::after {
      content: none;
    }
  }
`;

const frameOnPaper = css`
  @media print {
    border: solid ${({ theme }) => theme.grey};
    border-width: 0 1px 1px;
  }
`;

/** All rows, or as tall as they are together. */
export const List = styled.div`
  ${inColumns}
  align-content: start;
  box-sizing: border-box;
  ${dissolveOnPaper}
`;

export const RowSlot = styled.div`
  ${inColumns}
`;

/** The text of any cell; a cut one ends in dots. */
export const CellContent = styled.div`
  min-width: 0;
  white-space: nowrap;

  > * {
    vertical-align: middle;
  }
`;

type CellProps = {
  $align?: string;
  $allowOverflow?: boolean;
  /** A name in the theme. */
  $color?: 'blueGrey' | 'charcoalGrey' | 'red';
};

export const Cell = styled.div<CellProps>`
  --cell-color: ${({ theme, $color = 'charcoalGrey' }) => theme[$color]};
  --svg-icon-color: var(--cell-color);
  display: flex;
  align-items: center;
  justify-content: ${({ $align = 'flex-end' }) => $align};
  box-sizing: border-box;
  min-width: 0;
  padding-right: ${({ $allowOverflow }) => ($allowOverflow ? 0 : 10)}px;
  color: var(--cell-color);
  transition: color 0.1s linear;

  &:first-child {
    padding-left: 12px;
  }
  &:last-child {
    padding-right: 20px;
  }
  ${CellContent} {
    overflow: ${({ $allowOverflow }) => ($allowOverflow ? 'visible' : 'hidden')};
    text-overflow: ellipsis;
  }
  a {
    color: ${({ theme }) => theme.charcoalGrey};
  }
  a:hover {
    text-decoration: underline;
  }
  .icon-chevron-down-sm {
    display: block;
    min-width: 24px;
    min-height: 24px;
    transition: transform 0.1s linear;
  }
`;

/** Has no say in how wide its column is: rows come and go while the table scrolls. */
export const RowCell = styled(Cell)`
  contain: inline-size;
`;

export const ChevronButton = styled.button`
  flex: none;
  margin-right: 10px;
  padding: 0;
  border: 0;
  border-radius: 4px;
  background: none;
  cursor: pointer;

  &:disabled {
    cursor: inherit;
  }
  &:focus-visible {
    ${FOCUS_OUTLINE}
    outline: none;
  }
`;

export const HeaderCell = styled(Cell)`
  .label[tabindex] {
    border-radius: 4px;
    cursor: pointer;
  }
  .label:focus-visible {
    ${FOCUS_OUTLINE}
    outline: none;
  }
`;

export const HeaderWrapper = styled.div`
  ${line}
  background: ${({ theme }) => theme.superLightGrey};
  color: ${({ theme }) => theme.blueGrey};
  font-size: 14px;
`;

/** A row's own line. */
export const Summary = styled.div<{ $canOpen: boolean }>`
  ${line}
  cursor: ${({ $canOpen }) => ($canOpen ? 'pointer' : 'default')};
  ${frameOnPaper}
`;

/** A row with all that is open in it; its height is set where it is drawn. */
export const RowDetails = styled.div`
  ${inColumns}
  position: relative;
  align-content: start;
  box-sizing: border-box;
  overflow: hidden;
  background: ${({ theme }) => theme.white};
  font-size: 15px;
  line-height: 36px;
  transition: height 0.1s linear;

  /* Its frame lies above the lines, so that it takes no room from them. */
  &::after {
    content: '';
    position: absolute;
    inset: 0;
    border: 1px solid ${({ theme }) => theme.grey};
    border-top: 0;
    border-radius: inherit;
    pointer-events: none;
  }
  &:first-child {
    border-top-left-radius: 6px;
    border-top-right-radius: 6px;
  }
  &:first-child::after {
    border-top: 1px solid ${({ theme }) => theme.grey};
  }
  &:last-child {
    border-bottom-right-radius: 6px;
    border-bottom-left-radius: 6px;
  }

  & & {
    border-top: 1px solid ${({ theme }) => theme.grey};
    border-radius: 0;
  }
  & &::after {
    content: none;
  }
  /* Closed, it is as tall as a line without children. */
  & &:not([data-open]) {
    box-sizing: content-box;
  }
  ${dissolveOnPaper}
`;

/** A line without children, under an open row. */
export const SubRowWrapper = styled.div`
  ${line}
  border-top: 1px solid ${({ theme }) => theme.lightGrey};
  font-size: 15px;
  line-height: 36px;

  ${Cell} {
    --cell-color: #575f65;
  }
  ${Cell}:first-child {
    padding-left: 58px;
  }
  ${frameOnPaper}
`;

export const FooterRow = styled.div`
  ${line}
  font-size: 15px;
  line-height: 36px;

  ${Cell} {
    --cell-color: ${({ theme }) => theme.charcoalGrey};
    font-weight: 600;
  }
  ${Cell}:first-child {
    padding-left: 0;
  }
`;

export const NoResults = styled.div`
  display: flex;
  align-items: center;
  justify-content: center;
  height: 200px;
  background: ${({ theme }) => theme.superLightGrey};
  color: ${({ theme }) => theme.blueGrey};
  font-size: 14px;
  text-align: center;
`;
