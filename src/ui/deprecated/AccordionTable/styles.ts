import styled from 'styled-components';
import { FOCUS_OUTLINE } from '../Kestova/Focus';

/** In pixels, where there is room for it. */
export const TABLE_WIDTH = 1280;

export const Container = styled.div`
  max-width: ${TABLE_WIDTH}px;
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
  flex: none;
  align-items: center;
  justify-content: ${({ $align = 'flex-end' }) => $align};
  box-sizing: border-box;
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

export const HeaderCell = styled(Cell)<{ $grow?: boolean }>`
  flex: ${({ $grow }) => ($grow ? '1 1 0' : 'none')};
  min-width: 0;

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
  display: flex;
  height: 36px;
  background: ${({ theme }) => theme.superLightGrey};
  color: ${({ theme }) => theme.blueGrey};
  font-size: 14px;
`;

/** A row's own line. */
export const Summary = styled.div<{ $canOpen: boolean }>`
  display: flex;
  width: 100%;
  height: 36px;
  cursor: ${({ $canOpen }) => ($canOpen ? 'pointer' : 'default')};
`;

/** A row with all that is open in it; its height is set where it is drawn. */
export const RowDetails = styled.div`
  position: relative;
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
`;

/** A line without children, under an open row. */
export const SubRowWrapper = styled.div`
  display: flex;
  width: 100%;
  height: 36px;
  border-top: 1px solid ${({ theme }) => theme.lightGrey};
  font-size: 15px;
  line-height: 36px;

  ${Cell} {
    --cell-color: #575f65;
  }
  ${Cell}:first-child {
    padding-left: 58px;
  }
`;

export const FooterRow = styled.div`
  display: flex;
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
