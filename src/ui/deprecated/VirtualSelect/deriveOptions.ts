import { logger } from '@/libs/logger/logger';
import type { SelectOption } from './SelectOption';
import type { OptionGroup, SelectRow, VirtualSelectProps } from './VirtualSelectProps';

const toSearchText = ({ selectedLabel, label }: SelectOption) => {
  const content = selectedLabel || label;
  // An element has no text to search.
  return typeof content === 'object' ? '' : String(content ?? '').toLowerCase();
};

const deriveRow = (option: SelectOption): SelectRow => ({
  ...option,
  normalizedLabel: toSearchText(option),
});

const deriveGroup = ({ name, value, options }: OptionGroup) => {
  const group = { groupName: name, groupValue: value, normalizedGroupName: name.toLowerCase() };
  return options.map((option): SelectRow => ({ ...deriveRow(option), ...group }));
};

type Sources = Pick<VirtualSelectProps, 'options' | 'groupedOptions'>;

/** All options of a select in the order in which they stand, with what it has to know of each. */
export const deriveOptions = ({ options, groupedOptions }: Sources) => {
  if (options && groupedOptions) throw new Error('Provide either options OR groupedOptions');

  const rows = (options?.map(deriveRow) ?? groupedOptions?.flatMap(deriveGroup) ?? []).filter(
    ({ render, label }) => render || typeof label === 'string',
  );
  if (new Set(rows.map(({ value }) => value)).size < rows.length) {
    logger.error('Found duplicate values in options');
  }
  return rows;
};
