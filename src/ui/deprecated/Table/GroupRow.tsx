import type { CSSProperties, ReactNode } from 'react';
import { Checkbox } from '../Checkbox';
import { Cell, Group, GroupByTitle } from './rowStyles';
import type { GroupHeaderRow } from './TableRow';

type GroupRowProps = {
  row: GroupHeaderRow;
  selectable: boolean;
  /** By the group's own checkbox, or by select-all. */
  isSelected: boolean;
  /** None of its rows has been changed since. */
  isSelectedAll: boolean;
  onToggle: () => void;
  /** Where the list puts the row. */
  style: CSSProperties;
};

export const GroupRow = ({
  row,
  selectable,
  isSelected,
  isSelectedAll,
  onToggle,
  style,
}: GroupRowProps) => {
  const title = <GroupByTitle>{row.groupValue as ReactNode}</GroupByTitle>;
  return (
    <Group style={style}>
      <Cell>
        {selectable ? (
          <Checkbox
            label={title}
            value={isSelected && isSelectedAll}
            semiChecked={isSelected && !isSelectedAll}
            onChange={onToggle}
          />
        ) : (
          title
        )}
      </Cell>
    </Group>
  );
};
