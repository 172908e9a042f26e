import { type ComponentProps, useState } from 'react';
import MultiSelect from '@/ui/deprecated/MultiSelect';
import type { Entry } from '../Entry';

type Chosen = { value?: string | number; label: string; color?: string; static?: boolean };
type Props = Partial<ComponentProps<typeof MultiSelect<Chosen>>>;

const NAMES = ['Typography', 'alder books', 'Print', 'Design', 'Web', 'Photography'];
const COLORS = ['pink', 'blue', 'mirl', 'green'];
const OPTIONS = NAMES.map((label, value) => ({ value, label, color: COLORS[value] }));

const Field = ({
  values: given = OPTIONS.slice(0, 3),
  isReplaceable = false,
  ...rest
}: Props & { isReplaceable?: boolean }) => {
  const [values, setValues] = useState(given);
  const remove = (gone: Chosen) => setValues((last) => last.filter((each) => each !== gone));
  const add = (option: Chosen) => setValues((last) => [...last, option]);
  const replace = (gone: Chosen, option: Chosen) => {
    remove(gone);
    add(option);
  };
  return (
    <div style={{ width: 330 }}>
      <MultiSelect
        options={OPTIONS}
        {...rest}
        values={values}
        onAdd={add}
        onRemove={remove}
        onReplace={isReplaceable ? replace : undefined}
      />
    </div>
  );
};

export default {
  title: 'Multi-select',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    empty: <Field values={[]} placeholder="Choose tags" />,
    medium: <Field label="Medium" />,
    large: <Field label="Large" size="large" />,
    'sort off': <Field label="As given" sort={false} />,
    static: <Field label="Static" values={[{ value: 3, label: 'Design', static: true }]} />,
    keyboardHighlight: <Field label="By keyboard" keyboardHighlight />,
    onReplace: <Field label="Replaced" values={OPTIONS.slice(0, 1)} isReplaceable />,
    long: <Field label="Long" values={[{ label: 'A tag of many words '.repeat(4) }]} />,
    hideLabel: <Field hideLabel label="More" placeholder="Choose tags" />,
  },
} satisfies Entry;
