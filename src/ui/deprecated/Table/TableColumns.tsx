/*
 * Draws the header row: a title for each column, the select-all checkbox in the first one and the
 * arrow at the sorted one. It holds no sort order of its own; a press only reports the wanted key
 * or direction, and the arrow moves when new props come back.
 */
import { t } from '@/libs/i18n/t';
import type { SortDirection } from '@/libs/types/userPreferences';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { Checkbox } from '../Checkbox';
import { DownSmall } from '../Icons/iconChevronDownSmall';
import * as Styled from './headerStyles';
import type { TableColumn } from './TableRow';

export type TableColumnsProps = {
  selectable?: boolean;
  isSelectAll?: boolean;
  onSelectAll: () => void;
  selectedCount: number;
  columns: readonly TableColumn[];
  sortBy?: string;
  sortOrder?: SortDirection;
  onSortByChange: (key: string, direction: SortDirection) => void;
  onSortOrderChange: (direction: SortDirection) => void;
  shadowVisible?: boolean;
};

/** The titles of the columns; a press on one sorts by it. */
export const TableColumns = ({
  selectable = false,
  isSelectAll = false,
  onSelectAll,
  selectedCount,
  columns,
  sortBy,
  sortOrder,
  onSortByChange,
  onSortOrderChange,
  shadowVisible = false,
}: TableColumnsProps) => {
  // Another column starts at 'asc'. The column already sorted by flips: 'desc' turns to 'asc',
  // while 'asc' or a missing order turns to 'desc'.
  const sort = (key: string) => {
    if (key !== sortBy) onSortByChange(key, 'asc');
    else onSortOrderChange(sortOrder === 'desc' ? 'asc' : 'desc');
  };

  // Only a sortable column becomes a button. The arrow needs both a sortable column and a matching
  // key, and is turned over for 'desc'.
  const renderTitle = ({ key, title, sortable = true, callout }: TableColumn) => {
    const content = (
      <>
        {callout && <span data-callout-id={callout} />}
        {title}
        {sortable && key === sortBy && (
          <DownSmall
            style={{
              position: 'relative',
              top: 2,
              transform: sortOrder === 'desc' ? 'rotate(180deg)' : undefined,
            }}
          />
        )}
      </>
    );
    return sortable ? (
      <Styled.HeaderCellLabelWrapper as="button" type="button" onClick={() => sort(key)}>
        {content}
      </Styled.HeaderCellLabelWrapper>
    ) : (
      <Styled.HeaderCellLabelWrapper cursorNotAllowed>{content}</Styled.HeaderCellLabelWrapper>
    );
  };

  return (
    <Styled.TableColumns className={joinClasses('desktop', !selectable && 'no-select')}>
      {columns.map((column, position) => {
        const { key, title, width, sortable = true } = column;
        // Only the first column can carry the checkbox, and it also needs a title: without one the
        // cell keeps the wider padding but stays empty. With 3 of 10 rows selected, `isSelectAll`
        // is false and the count above 0, so the box shows as half checked.
        const hasCheckbox = selectable && position === 0;
        return (
          <Styled.HeaderCell
            key={key}
            className={key}
            style={{ width, minWidth: width, height: 48, paddingLeft: hasCheckbox ? 17 : 6 }}
            isSortedBy={sortable && key === sortBy}
          >
            {title && hasCheckbox && (
              <Checkbox
                className={joinClasses('desktop', selectedCount > 0 && 'selected')}
                // With the 8 px that its hidden label leaves, 17.
                style={{ marginRight: 9 }}
                label={t('wgNoIs', 'Select all')}
                hideLabel
                value={isSelectAll}
                semiChecked={!isSelectAll && selectedCount > 0}
                onChange={onSelectAll}
              />
            )}
            {title && renderTitle(column)}
          </Styled.HeaderCell>
        );
      })}
      <Styled.TableColumnsShadow $isVisible={shadowVisible} />
    </Styled.TableColumns>
  );
};

export default TableColumns;
