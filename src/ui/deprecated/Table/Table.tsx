/*
 * Turns the owner's list into grouped rows and draws them in a scrolling list, under a bar of
 * actions and a header of column titles. The built rows live in state beside the selection, so
 * that a toggle can be worked out from both. Drawing runs from render to TableList, which asks
 * back for heights, for the range to draw and for each row by its index. Sorting runs the other
 * way: a press on a title clears the selection and calls the owner, who answers with a new list.
 */
import { Component, type CSSProperties, createRef, type ReactNode } from 'react';
import { flushSync } from 'react-dom';
import type { SortDirection } from '@/libs/types/userPreferences';
import { isMediaSmall } from '@/libs/web/media';
import { ResizeService } from '@/libs/web/ResizeService';
import { BodyRow } from './BodyRow';
import { buildRows, getGroupValue, type RowSource } from './buildRows';
import { EmptyCell } from './EmptyCell';
import { GroupRow } from './GroupRow';
import { HoverLink } from './HoverLink';
import { HoverLinkIcon } from './HoverLinkIcon';
import { GROUP_SPACE, getCorners, getGutter, measureRow } from './rowShape';
import { Sort } from './Sort';
import {
  isAllSelected,
  isGroupAllSelected,
  isMarked,
  NOTHING_SELECTED,
  type Selection,
  toggleAll,
  toggleGroup,
  toggleRow,
} from './selection';
import * as Styled from './styles';
import { TableActions, type TableActionsProps } from './TableActions';
import { TableColumns } from './TableColumns';
import { type OverscanRequest, TableList, type TableListHandle } from './TableList';
import { type BuiltRow, isGroupHeader, type TableColumn } from './TableRow';
import { Tags } from './Tags';
import { Viewing } from './Viewing';

export type TableProps<Item> = RowSource<Item> &
  Pick<TableActionsProps, 'renderActions' | 'getMultiSelectActions'> & {
    columns: readonly TableColumn[];
    sortOrder?: SortDirection;
    /** The owner sorts, and hands in new rows. Without these two, a press on a title does nothing. */
    onSortByChange?: (key: string, direction: SortDirection) => void;
    onSortOrderChange?: (direction: SortDirection) => void;
    /** Gives rows, groups and the header their checkboxes. */
    selectable: boolean;
    /** In pixels. */
    rowGutter: number;
    className: string;
    /** Lays out every row, for paper. */
    printMode: boolean;
  };

type TableState = Selection & {
  rows: BuiltRow[];
  /** The owner's list from which `rows` were built. */
  source: readonly unknown[];
  shadowVisible: boolean;
};

/** A list of any length that fills the page, grouped by what it is sorted by. */
export class Table<Item> extends Component<TableProps<Item>, TableState> {
  /**
   * The default list is one shared array, so a table without rows doesn't seem to get a new list
   * in each render.
   */
  static defaultProps = {
    rows: [],
    nonGroupKeys: [],
    selectable: true,
    rowGutter: 4,
    className: '',
    printMode: false,
  } satisfies Partial<TableProps<unknown>>;

  static Tags = Tags;
  static Sort = Sort;
  static Viewing = Viewing;
  static HoverLink = HoverLink;
  static HoverLinkIcon = HoverLinkIcon;
  static EmptyCell = EmptyCell;
  static HoverLinks = Styled.HoverLinks;
  static Text = Styled.Text;
  static ActionsGroup = Styled.ActionsGroup;
  /** For other style sheets to select. */
  static _styles = {
    Cell: Styled.Cell,
    Row: Styled.Row,
    HeaderCell: Styled.HeaderCell,
    HoverLink: Styled.HoverLink,
    Tags: Styled.Tags,
    Text: Styled.Text,
  };

  /**
   * Lists are compared by identity. An array changed in place, or a new `sortBy` with the same
   * array, leaves the built rows and their groups as they were. The selection isn't touched here,
   * so marks outlast a change of list.
   */
  static getDerivedStateFromProps = (props: TableProps<unknown>, { source }: TableState) =>
    props.rows === source ? null : { rows: buildRows(props), source: props.rows };

  /**
   * With `source` set from the start, the first getDerivedStateFromProps finds the same list and
   * doesn't build the rows a second time.
   */
  override state: TableState = {
    ...NOTHING_SELECTED,
    rows: buildRows(this.props),
    source: this.props.rows,
    shadowVisible: false,
  };

  private readonly list = createRef<TableListHandle>();

  override componentDidMount() {
    ResizeService.add(this.recomputeRowHeights);
  }

  /**
   * Takes out the very function that was added, which works because recomputeRowHeights is a field
   * and not a new arrow for each call.
   */
  override componentWillUnmount() {
    ResizeService.remove(this.recomputeRowHeights);
  }

  isSelected = (id: string | number) => isMarked(this.state.selected, id);

  isGroupSelected = (group: unknown) => isMarked(this.state.selectedGroups, group);

  isGroupSelectedAll = (group: unknown) => isGroupAllSelected(this.state, this.state.rows, group);

  isSelectedAll = () => isAllSelected(this.state, this.state.rows);

  /**
   * Returns the handler and toggles nothing yet. The updater form starts from the latest state, so
   * two toggles in one batch both count.
   */
  toggleSelection = (id: string | number, group?: unknown) => () =>
    this.setState((state) => toggleRow(state, id, group));

  toggleGroupSelection = (_groupBy: string, value: unknown) => () =>
    this.setState((state) => toggleGroup(state, state.rows, value));

  toggleSelectAll = () => this.setState((state) => toggleAll(state, state.rows));

  clearAll = () => this.setState(NOTHING_SELECTED);

  /**
   * flushSync commits the cleared selection before it returns; a plain setState in an event
   * handler would still be pending when the owner is called. Without a callback the selection
   * stays as it is.
   */
  changeSortBy = (key: string, direction: SortDirection) => {
    const { onSortByChange } = this.props;
    if (!onSortByChange) return;
    // The owner may look at the selection, and finds it empty.
    flushSync(this.clearAll);
    onSortByChange(key, direction);
  };

  changeSortOrder = (direction: SortDirection) => {
    const { onSortOrderChange } = this.props;
    if (!onSortOrderChange) return;
    flushSync(this.clearAll);
    onSortOrderChange(direction);
  };

  /**
   * Builds afresh from the props at each call, so the rows it returns are other objects than those
   * in state.
   */
  getRows = () => buildRows(this.props);

  getRowHeight = ({ index }: { index: number }) =>
    measureRow(this.state.rows, index, this.props.rowGutter, isMediaSmall());

  getRowGutterSize = (row: BuiltRow) => getGutter(row, this.props.rowGutter);

  getBorderRadius = (row: BuiltRow) => getCorners(row);

  /**
   * The order matters: the render first hands the list a height function for the new width, and
   * only the callback after it has the heights worked out again. The other way round they would
   * still follow the old width.
   */
  recomputeRowHeights = () => {
    if (!this.list.current) return;
    // The header follows the window's width as well.
    this.forceUpdate(() => this.list.current?.recomputeRowHeights());
  };

  /** More above the rows in sight than below: whoever scrolls back sees them at once. */
  getOverscanIndices = (request: OverscanRequest) => {
    // Both ends are inclusive and kept within the list. With 100 rows, an overscan of 2 and rows
    // 10 to 20 in sight, this gives 6 to 22; with rows 0 to 10 in sight the start would be -4 and
    // becomes 0.
    const { cellCount, overscanCellsCount, startIndex, stopIndex } = request;
    return {
      overscanStartIndex: Math.max(0, startIndex - overscanCellsCount - 2),
      overscanStopIndex: Math.min(cellCount - 1, stopIndex + overscanCellsCount),
    };
  };

  /**
   * Sets state only when the top is left or reached again. Each render of the table draws the rows
   * in sight anew, which would be too much for every scroll event.
   */
  handleScroll = ({ scrollTop }: { scrollTop: number }) => {
    const shadowVisible = scrollTop > 0;
    if (shadowVisible !== this.state.shadowVisible) this.setState({ shadowVisible });
  };

  private renderRow(index: number, place: CSSProperties): ReactNode {
    const { columns, selectable } = this.props;
    const row = this.state.rows[index];
    if (!row) return null;
    const style = { ...place, paddingBottom: this.getRowGutterSize(row) };

    // Groups are marked by their value and not by their place, so two headers with the same value
    // share one mark. The first header needs no space above it.
    if (isGroupHeader(row)) {
      const { groupBy, groupValue } = row;
      return (
        <GroupRow
          row={row}
          selectable={selectable}
          isSelected={this.isGroupSelected(groupValue)}
          isSelectedAll={this.isGroupSelectedAll(groupValue)}
          onToggle={this.toggleGroupSelection(groupBy, groupValue)}
          style={{ ...style, paddingTop: index === 0 ? 0 : GROUP_SPACE }}
        />
      );
    }
    // getGroupValue finds the group by the identity of the row object, so it must get the row from
    // state itself; for a copy it would return undefined.
    return (
      <BodyRow
        row={row}
        columns={columns}
        selectable={selectable}
        isSelected={this.isSelected(row.key)}
        onToggle={this.toggleSelection(row.key, getGroupValue(row))}
        borderRadius={this.getBorderRadius(row)}
        style={style}
      />
    );
  }

  /**
   * The renderRow arrow has to be new in each render. The rows of TableList are memoised on it,
   * and with a stable function they wouldn't show a changed selection.
   */
  override render() {
    const { columns, sortBy, sortOrder, selectable, className, rowGutter, printMode } = this.props;
    const { renderActions, getMultiSelectActions } = this.props;
    const { rows, selected, shadowVisible } = this.state;
    // Counts keys whatever their values, so an entry that is present but false would count as
    // selected.
    const selectedCount = Object.keys(selected).length;
    // Asked once, not for each of the rows.
    const isNarrow = isMediaSmall();

    return (
      <Styled.Table className={className}>
        <Styled.TableHeader>
          <TableActions
            selected={selected}
            selectedCount={selectedCount}
            onSelectAll={this.toggleSelectAll}
            renderActions={renderActions}
            getMultiSelectActions={getMultiSelectActions}
          />
          {rows.length > 0 && (
            <TableColumns
              selectable={selectable}
              isSelectAll={this.isSelectedAll()}
              onSelectAll={this.toggleSelectAll}
              selectedCount={selectedCount}
              columns={columns}
              sortBy={sortBy}
              sortOrder={sortOrder}
              onSortByChange={this.changeSortBy}
              onSortOrderChange={this.changeSortOrder}
              shadowVisible={shadowVisible}
            />
          )}
        </Styled.TableHeader>
        <TableList
          ref={this.list}
          rows={rows}
          getRowHeight={(index) => measureRow(rows, index, rowGutter, isNarrow)}
          getOverscanIndices={this.getOverscanIndices}
          renderRow={(index, place) => this.renderRow(index, place)}
          onScroll={this.handleScroll}
          printMode={printMode}
        />
      </Styled.Table>
    );
  }
}

export default Table;
