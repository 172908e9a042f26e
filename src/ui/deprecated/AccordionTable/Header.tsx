/*
 * Draws the column names and turns presses on them into changes of the sorting. The sorting and
 * the open state belong to the caller; this code only calls the setters. A press on a label goes
 * through sortBy, and Enter or space is turned into such a press, while the chevron stands outside
 * the label and has its own handler.
 */
import type { Dispatch, KeyboardEvent, MouseEvent, SetStateAction } from 'react';
import type { SortDirection } from '@/libs/types/userPreferences';
import { prevent } from '@/libs/web/events';
import type { TableHeader } from './AccordionTableData';
import { Chevron } from './Chevron';
import { CellContent, HeaderCell, HeaderWrapper } from './styles';

type HeaderProps = {
  headers: readonly TableHeader[];
  sortCol: number;
  sortDir: SortDirection;
  setSortCol: (col: number) => void;
  setSortDir: Dispatch<SetStateAction<SortDirection>>;
  isAllOpen: boolean;
  isOpenable: boolean;
  toggleAllOpen: () => void;
  disableAccordion?: boolean;
};

const PREVENT_SORT = 'prevent-sort-action';

/**
 * Checks the pressed element and its direct parent, no further up.
 */
const isSortPrevented = (target: EventTarget) =>
  target instanceof Element &&
  [target, target.parentElement].some((element) => element?.classList.contains(PREVENT_SORT));

/** A label may hold more than a button can. */
const pressOnKey = (event: KeyboardEvent<HTMLElement>) => {
  // Keys pressed in a control inside the label are left to that control.
  if (event.target !== event.currentTarget || !['Enter', ' '].includes(event.key)) return;
  // Keeps the space key from scrolling the page.
  event.preventDefault();
  event.currentTarget.click();
};

/** The columns' names, by which the rows are sorted. */
export const Header = ({
  headers,
  sortCol,
  sortDir,
  setSortCol,
  setSortDir,
  isAllOpen,
  isOpenable,
  toggleAllOpen,
  disableAccordion = false,
}: HeaderProps) => {
  const sortBy = (col: number, target: EventTarget) => {
    if (isSortPrevented(target)) return;
    // A second press on the same column turns the direction around; another column starts
    // ascending.
    if (col === sortCol) {
      setSortDir((dir) => (dir === 'asc' ? 'desc' : 'asc'));
    } else {
      setSortCol(col);
      setSortDir('asc');
    }
  };

  const toggleAll = (event: MouseEvent) => {
    prevent(event);
    toggleAllOpen();
  };

  return (
    <HeaderWrapper role="row">
      {headers.map(({ label, align, allowOverflow, preventSort }, index) => {
        // Column 1 with a sortCol of 3 sorts by 3, but column 2 with a sortCol of 0 sorts by 2.
        // Two headers may thus share a column and be marked as active together.
        const col = headers[index]?.sortCol || index;
        const isActive = col === sortCol;
        return (
          <HeaderCell
            // biome-ignore lint/suspicious/noArrayIndexKey: a column is known by its place
            key={index}
            role="columnheader"
            aria-sort={isActive ? `${sortDir}ending` : undefined}
            $align={align}
            $allowOverflow={allowOverflow}
            $color={isActive ? 'charcoalGrey' : 'blueGrey'}
          >
            {index === 0 && !disableAccordion && (
              <Chevron
                label="Details of all rows"
                isOpen={isAllOpen}
                canOpen={isOpenable}
                onClick={toggleAll}
              />
            )}
            {preventSort ? (
              <CellContent className="label">{label}</CellContent>
            ) : (
              <CellContent
                className="label"
                role="button"
                tabIndex={0}
                onClick={(event) => sortBy(col, event.target)}
                onKeyDown={pressOnKey}
              >
                {label}
              </CellContent>
            )}
          </HeaderCell>
        );
      })}
    </HeaderWrapper>
  );
};
