import Radio, { useRadio } from '@/ui/deprecated/Radio';
import type { Entry } from '../Entry';

const OPTIONS = [{ label: '24 h' }, { label: '12 h', default: true }];

const TimeFormat = (props: Omit<Parameters<typeof Radio>[0], 'options' | 'onChange'>) => {
  const [, radioProps] = useRadio(OPTIONS);
  return <Radio {...props} {...radioProps} />;
};

export default {
  title: 'Radio group',
  group: 'Older kit',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    default: <TimeFormat />,
    checkbox: <TimeFormat iconType="checkbox" />,
    horizontal: <TimeFormat horizontal />,
    renderOption: (
      <TimeFormat
        renderOption={(isChosen, { label }) => (
          <span style={{ fontWeight: isChosen ? 600 : 400 }}>{label}</span>
        )}
      />
    ),
  },
} satisfies Entry;
