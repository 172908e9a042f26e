/*
 * Shows the select with flat and grouped options, fixed and free sizes and several looks. The
 * wrapper Select holds the value that the real component leaves to its owner and logs every
 * onChange into a hidden output. Small builders turn comma-separated names into options. The
 * checks depend on these labels, values and orders, so a change to the sample data can change what
 * they expect.
 */
import { type ComponentProps, useState } from 'react';
import IconFolder from '@/ui/deprecated/Kestova/Icons/Icon/IconFolder';
import VirtualSelect, { type OptionGroup, type SelectOption } from '@/ui/deprecated/VirtualSelect';
import type { Entry } from '../Entry';

/**
 * The label must be a string, as it also goes into the aria-label of the output.
 */
type Props = Omit<ComponentProps<typeof VirtualSelect>, 'onChange' | 'label'> & { label: string };

/** Shows below the field what it has told. */
const Select = ({ label, ...props }: Props) => {
  // props.value is just the start. Later the state decides, which is why value and onChange follow
  // the spread props below.
  const [value, setValue] = useState(props.value ?? '');
  const [told, setTold] = useState('');
  return (
    <div style={{ width: 260 }}>
      <VirtualSelect
        label={label}
        placeholder="Search"
        {...props}
        value={value}
        onChange={(option) => {
          // Clearing passes no option, and that empty value goes into the state as it is.
          setValue(option && (option.value as string | number));
          // A created name 'X' is told as '+X', a chosen one as 'X', and a cleared field as
          // 'none'.
          const choice = option ? `${option.isCreate ? '+' : ''}${option.value}` : 'none';
          // Appends to the latest text, so that two calls before one render are both kept.
          setTold((last) => `${last}${choice};`);
        }}
      />
      <output hidden aria-label={`${label}, told`}>
        {told}
      </output>
    </div>
  );
};

/**
 * The separator is a comma with a space. A name serves as both value and label, and props come
 * last, so they can override either.
 */
const toOptions = (names: string, props?: Partial<SelectOption>): SelectOption[] =>
  names.split(', ').map((name) => ({ value: name, label: name, ...props }));

/**
 * Three names contain 'design', and the exact one comes after the other two. The check for names
 * typed in full needs this order.
 */
const TASKS: OptionGroup[] = [
  { name: 'Billable', options: toOptions('App design, Design review, Page templates') },
  { name: 'Non-Billable', options: toOptions('Design, Internal meeting') },
];

const dot = (color: string) => (
  <span style={{ width: 10, height: 10, margin: '0 5px', borderRadius: 5, background: color }} />
);

/**
 * Numbers the projects from first on, as strings: with first 21, Ticket shop gets '22' and reads
 * 'Harbour Museum / Ticket shop' once selected.
 */
const toProjects = (client: string, first: number, names: string, color: string): OptionGroup => ({
  name: client,
  options: names.split(', ').map((name, index) => ({
    value: String(first + index),
    label: name,
    selectedLabel: `${client} / ${name}`,
    icon: dot(color),
  })),
});

/**
 * The starting numbers lie ten apart, so up to ten projects per client keep their values unique.
 */
const PROJECTS = [
  toProjects('Alder Books', 11, 'Website relaunch, Autumn catalogue, Reading app', '#4f7cff'),
  toProjects('Harbour Museum', 21, 'Audio guide, Ticket shop, Opening night', '#f2994a'),
  toProjects(
    'Linden School',
    31,
    'Timetable, Parents’ portal for evenings and trips, Yearbook',
    '#27ae60',
  ),
];

const MONTHS = 'January, February, March, April, May, June, July, August, September, October';
/**
 * The value is the index, so 3 is April, listed as 'Apr' and selected as 'April'. January (0) and
 * May (4) are disabled.
 */
const MONTH_OPTIONS = MONTHS.split(', ').map((name, value) => ({
  value,
  label: name.slice(0, 3),
  selectedLabel: name,
  disabled: value === 0 || value === 4,
}));

/**
 * The names repeat every three rows: 4000 leaves 1 when divided by 3 and is 'Project 4000 of
 * Birch'.
 */
const MANY: SelectOption[] = Array.from({ length: 5000 }, (_, index) => ({
  value: index,
  label: `Project ${index} of ${['Alder', 'Birch', 'Cedar'][index % 3]}`,
}));

const WEEKDAYS = 'Monday, Tuesday, Wednesday, Thursday, Friday';
/**
 * Both options share one icon and one description.
 */
const DESCRIBED = toOptions('Audio guide, Ticket shop', {
  icon: <IconFolder size={20} />,
  description: 'Harbour Museum',
});

/**
 * A text that matches no name can be added as a new one.
 */
const taskProps = {
  groupedOptions: TASKS,
  creatable: true,
  clearInputOnDropdownOpen: false,
  visibleItems: 6,
};

/**
 * Labels have to stay unique, since the checks find fields by them. The order counts too: Tab must
 * lead from Weekday to Chosen weekday, from Project to Task and from Days off to Many.
 */
export default {
  title: 'Virtual select',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    'value and none': [
      <Select key="one" label="Weekday" options={toOptions(WEEKDAYS)} />,
      <Select key="two" label="Chosen weekday" options={toOptions(WEEKDAYS)} value="Tuesday" />,
    ],
    'project and task of an entry': [
      <Select
        key="project"
        label="Project"
        groupedOptions={PROJECTS}
        value={22}
        clearInputOnDropdownOpen={false}
        hideClearIcon
        hideDropdownIcon
        hideSelectedIcon
        visibleItems={6}
      />,
      <Select key="task" label="Task" {...taskProps} value="Design" />,
    ],
    'several at once': (
      <Select
        label="Days off"
        options={toOptions(WEEKDAYS, { checked: false })}
        keepFocusAfterSelect
      />
    ),
    '5,000 options': <Select label="Many" options={MANY} value={4000} visibleItems={6} />,
    looks: [
      <Select
        key="color"
        label="In colour"
        appearance="color"
        options={DESCRIBED}
        value="Audio guide"
      />,
      <Select key="large" label="Large" size="large" icon="search" options={DESCRIBED} />,
      <Select key="disabled" label="Disabled" disabled options={DESCRIBED} value="Ticket shop" />,
      <Select
        key="errors"
        label="With errors"
        options={DESCRIBED}
        errors={['Choose a project', 'The date is locked']}
      />,
      <Select
        key="button"
        label="As a button"
        searchable={false}
        options={DESCRIBED}
        secondaryText="Counts for the whole week"
      />,
    ],
    'as wide as its text': (
      <Select
        label="Month"
        options={MONTH_OPTIONS}
        value={3}
        nonNullable
        noBorder
        autoSize
        hideDropdownIcon
        hideSelectedIcon
        clearInputOnDropdownOpen={false}
        hideUnmatchedOptionsOnFilter={false}
        rowLabelSize="large"
        height={300}
        width={180}
      />
    ),
  },
} satisfies Entry;
