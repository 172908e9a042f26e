import { type ComponentProps, type ReactNode, useState } from 'react';
import IconFolder from '@/ui/deprecated/Kestova/Icons/Icon/IconFolder';
import { ListOption } from '@/ui/deprecated/VirtualSelect/ListOption';
import type { SelectOption } from '@/ui/deprecated/VirtualSelect/SelectOption';
import type { Entry } from '../Entry';

type Props = Omit<ComponentProps<typeof ListOption>, 'option'> & SelectOption;

/** In the program, the select around the rows has the focus. */
const Select = ({ children }: { children: ReactNode }) => (
  <div role="listbox" tabIndex={0} aria-label="Projects" style={{ width: 240 }}>
    {children}
  </div>
);

const Option = ({ isHighlighted, size, ...option }: Props) => {
  const [isOver, setIsOver] = useState(false);
  return (
    <Select>
      <ListOption
        role="option"
        option={{ label: 'Website relaunch', ...option }}
        isHighlighted={isHighlighted || isOver}
        size={size}
        onMouseHoverChange={setIsOver}
      />
    </Select>
  );
};

const CheckableOption = () => {
  const [told, setTold] = useState('');
  const [isChecked, setIsChecked] = useState(false);
  return (
    <Select>
      <ListOption
        role="option"
        option={{ label: `Weekends ${told}`, checked: isChecked }}
        onClick={(_, isFromCheckbox) => {
          setTold((last) => `${last}${isFromCheckbox ? 'box' : 'row'} `);
          setIsChecked(!isChecked);
        }}
      />
    </Select>
  );
};

const DescribedOption = () => {
  const [isLoading, setIsLoading] = useState(true);
  return (
    <Select>
      <ListOption
        role="option"
        option={{
          label: 'Press to load',
          icon: <IconFolder size={20} />,
          description: 'Alder Books',
          isLoadingDescription: isLoading,
        }}
        onClick={() => setIsLoading(!isLoading)}
      />
    </Select>
  );
};

const description = 'Alder Books';
const icon = <IconFolder size={20} />;

export default {
  title: 'Option of a select',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    plain: <Option />,
    large: <Option size="large" />,
    highlighted: <Option isHighlighted />,
    disabled: <Option disabled isHighlighted />,
    'icon, indent': [<Option key="icon" icon={icon} />, <Option key="both" icon={icon} indent />],
    selected: <Option selected />,
    checked: <CheckableOption />,
    description: [
      <Option key="plain" description={description} />,
      <Option key="icon" description={description} icon={icon} />,
    ],
    'description, selected and highlighted': [
      <Option key="selected" description={description} selected />,
      <Option key="highlighted" description={description} isHighlighted />,
    ],
    'description, loading': <DescribedOption />,
  },
} satisfies Entry;
