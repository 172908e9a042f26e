import { memo, type Ref } from 'react';
import { isolateName } from '@/libs/utils/strings';
import Add from '../Icons/icon-add';
import { ListOption } from './ListOption';
import { RowHeader, RowHeaderAll, RowHeaderGroupName, RowIcon, RowWrapper } from './styles';
import type { SelectRow } from './VirtualSelectProps';

/** Each is told the row's index. */
export type RowHandlers = {
  onEnter: (index: number) => void;
  onPointerMove: (index: number) => void;
  onPress: (index: number) => void;
  onClick: (index: number, isFromCheckbox: boolean) => void;
};

type OptionListRowProps = {
  /** Of the option, for screen readers. */
  id: string;
  row: SelectRow;
  index: number;
  /** Where in the list it stands, and how far from the row above, in pixels. */
  start: number;
  gap: number;
  hasHeader: boolean;
  isHighlighted: boolean;
  createPrefix: string;
  size?: string;
  handlers: RowHandlers;
  onSelectGroupAll?: (row: SelectRow) => void;
  measure: Ref<HTMLDivElement>;
};

const drawCreateRow = (row: SelectRow, prefix: string): SelectRow => ({
  ...row,
  label: `${prefix} "${isolateName(String(row.label))}"`,
  icon: row.icon ?? (
    <RowIcon>
      <Add />
    </RowIcon>
  ),
});

/** An option, with its group's header above it where the group begins. */
export const OptionListRow = memo(function OptionListRow({
  id,
  row,
  index,
  start,
  gap,
  hasHeader,
  isHighlighted,
  createPrefix,
  size,
  handlers,
  onSelectGroupAll,
  measure,
}: OptionListRowProps) {
  return (
    <RowWrapper
      ref={measure}
      data-index={index}
      style={{ position: 'absolute', top: start, width: '100%', paddingTop: gap }}
    >
      {hasHeader && (
        <RowHeader>
          <RowHeaderGroupName>{row.groupName}</RowHeaderGroupName>
          {onSelectGroupAll && (
            <RowHeaderAll onClick={() => onSelectGroupAll(row)}>All</RowHeaderAll>
          )}
        </RowHeader>
      )}
      <ListOption
        id={id}
        role="option"
        option={row.isCreate ? drawCreateRow(row, createPrefix) : row}
        isHighlighted={isHighlighted}
        size={size}
        onMouseHoverChange={(isOver) => isOver && handlers.onEnter(index)}
        onMouseMove={() => handlers.onPointerMove(index)}
        onMouseDown={() => handlers.onPress(index)}
        onClick={(_, isFromCheckbox) => handlers.onClick(index, !!isFromCheckbox)}
      />
    </RowWrapper>
  );
});
