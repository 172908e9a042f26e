/*
 * Draws a drop-down that names the present order and offers each titled column twice, ascending
 * and descending. It keeps no state: a choice goes to onChange, and the text and the tick change
 * only when a new value comes in.
 */
import { t } from '@/libs/i18n/t';
import type { SortDirection } from '@/libs/types/userPreferences';
import { DropdownSelect } from '../DropdownSelect';
import Tick from '../Icons/icon-tick';
import type { SelectOption } from '../VirtualSelect/SelectOption';
import { Action, ActionLink, Label, Value } from './menuStyles';
import type { TableColumn } from './TableRow';

type SortValue = { type: string; dir?: SortDirection };

type SortProps = {
  value: SortValue;
  columns: readonly TableColumn[];
  /** The option's `value` reads "name-desc". */
  onChange?: (option: SelectOption) => void;
};

type SortOptionProps = { column: TableColumn; dir?: SortDirection };

const SortOption = ({ column, dir }: SortOptionProps) => (
  <>
    <Value>{column.title}</Value>
    <Label style={{ marginLeft: 6 }}>
      {dir === 'desc' ? 'Z\u00a0—\u00a0A' : 'A\u00a0—\u00a0Z'}
    </Label>
  </>
);

const DIRECTIONS = ['asc', 'desc'] as const;

/**
 * Two titled columns give four options. A missing dir counts as ascending, so { type: 'name' }
 * ticks "name-asc"; SortOption treats a missing dir the same way, which keeps text and tick in
 * agreement.
 */
const getOptions = (columns: readonly TableColumn[], { type, dir = 'asc' }: SortValue) =>
  columns
    .filter(({ title }) => title)
    .flatMap((column) =>
      DIRECTIONS.map((direction): SelectOption => {
        // The same pattern is built from the present value below; both must change together or no
        // option is ticked.
        const value = `${column.key}-${direction}`;
        return {
          label: <SortOption column={column} dir={direction} />,
          value,
          iconRight: value === `${type}-${dir}` ? <Tick /> : undefined,
        };
      }),
    );

/** Names the order of the rows, and offers the others. */
export const Sort = ({ value, columns, onChange }: SortProps) => {
  // Undefined when the type matches no column; then nothing follows "Sorted:".
  const column = columns.find(({ key }) => key === value.type);
  return (
    <DropdownSelect
      className="sort mobile"
      appearance="empty"
      minSelectWidth={220}
      options={getOptions(columns, value)}
      onChange={onChange}
    >
      <Action as="span">
        <ActionLink>
          <Label>{t('RAUYWB', 'Sorted:')}</Label>
          <Value>{column && <SortOption column={column} dir={value.dir} />}</Value>
        </ActionLink>
      </Action>
    </DropdownSelect>
  );
};

export default Sort;
