import type { KeyboardEvent, ReactNode } from 'react';
import styled from 'styled-components';
import CircleCheckOff from '../Icons/icon-circlecheck-off';
import CircleCheckOn from '../Icons/icon-circlecheck-on';
import RadioOff from '../Icons/icon-radio-off';
import RadioOn from '../Icons/icon-radio-on';
import { ZEP } from '../Kestova/Colors';

const Group = styled.div<{ $isHorizontal: boolean }>`
  display: flex;
  flex-direction: ${({ $isHorizontal }) => ($isHorizontal ? 'row' : 'column')};
  gap: ${({ $isHorizontal }) => ($isHorizontal ? 20 : 10)}px;
`;

/** The row of one option. */
export const Option = styled.div`
  display: flex;
  outline: none;
  line-height: 24px;
  cursor: pointer;

  svg {
    min-width: 24px;
  }
  &:focus-visible {
    border-radius: 2px;
    outline: 2px solid ${ZEP.Lt.Emphasis.Primary};
    outline-offset: 3px;
  }
`;

const OptionLabel = styled.span`
  margin-left: 9px;
  color: ${({ theme }) => theme.charcoalGrey};
  font-size: 18px;
`;

const ICONS = {
  default: { On: RadioOn, Off: RadioOff },
  checkbox: { On: CircleCheckOn, Off: CircleCheckOff },
};

export type RadioOption = { label?: ReactNode; value?: unknown };

type RadioProps<Each extends RadioOption> = {
  options: readonly Each[];
  value?: unknown;
  onChange: (value: Each['value']) => void;
  iconType?: keyof typeof ICONS;
  horizontal?: boolean;
  /** Draws an option in the place of its icon and label. */
  renderOption?: (isChosen: boolean, option: Each) => ReactNode;
  className?: string;
};

/** Its owner holds the chosen value and is told of each choice, also of the same one again. */
export const Radio = <Each extends RadioOption>({
  options,
  value,
  onChange,
  iconType = 'default',
  horizontal = false,
  renderOption,
  className,
}: RadioProps<Each>) => {
  const { On, Off } = ICONS[iconType];

  const drawOption = (option: Each, position: number) => {
    const isChosen = option.value === value;
    const handleKeyDown = (event: KeyboardEvent) => {
      // What a custom option holds may take spaces itself.
      if (event.key !== ' ' || event.target !== event.currentTarget) return;
      event.preventDefault();
      onChange(option.value);
    };
    return (
      <Option
        key={position}
        role="radio"
        aria-checked={isChosen}
        tabIndex={0}
        onClick={() => onChange(option.value)}
        onKeyDown={handleKeyDown}
      >
        {renderOption ? (
          renderOption(isChosen, option)
        ) : (
          <>
            {isChosen ? <On /> : <Off />}
            <OptionLabel>{option.label}</OptionLabel>
          </>
        )}
      </Option>
    );
  };

  return (
    <Group role="radiogroup" className={className} $isHorizontal={horizontal}>
      {options.map(drawOption)}
    </Group>
  );
};
