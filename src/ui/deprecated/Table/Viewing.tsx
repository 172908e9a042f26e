/*
 * Shows the labels of the selected options on a button, which opens a popover with a checkbox for
 * each option in two columns. Nothing is stored here: a change goes to the option's own
 * `onChange`, and the button and boxes follow once the owner passes a new `isSelected`.
 */
import type { ReactNode } from 'react';
import { Checkbox } from '../Checkbox';
import { DownSmall } from '../Icons/iconChevronDownSmall';
import { Popover } from '../Tooltip/Popover';
import { Action, ActionLink, Options, OptionsContainer, Value } from './menuStyles';

type ViewingOption = {
  /** Unique in its list. */
  label: string;
  isSelected?: boolean;
  onChange?: (isSelected: boolean) => void;
};

type ViewingProps = {
  optionsLeft?: readonly ViewingOption[];
  optionsRight?: readonly ViewingOption[];
  actionLeft?: ReactNode;
};

/**
 * Keeps the order of the list, not that in which options were chosen: of A, B and C with A and C
 * selected it gives 'A, C'. With none selected the text is empty.
 */
const renderSelectedLabel = (options: readonly ViewingOption[]) =>
  options
    .filter(({ isSelected }) => isSelected)
    .map(({ label }) => label)
    .join(', ');

/** Names what is shown, and lets it be chosen. */
export const Viewing = ({ optionsLeft = [], optionsRight = [], actionLeft }: ViewingProps) => (
  <Action>
    {actionLeft}
    <Popover
      arrow={false}
      placement="bottom"
      align="start"
      distance={10}
      content={
        <OptionsContainer>
          {[optionsLeft, optionsRight].map((options, side) => (
            <Options key={side === 0 ? 'left' : 'right'}>
              {options.map(({ label, isSelected, onChange }) => (
                <Checkbox key={label} label={label} value={isSelected} onChange={onChange} />
              ))}
            </Options>
          ))}
        </OptionsContainer>
      }
    >
      <ActionLink as="button" type="button">
        <Value>{renderSelectedLabel([...optionsLeft, ...optionsRight])}</Value>
        <DownSmall className="desktop" />
      </ActionLink>
    </Popover>
  </Action>
);

export default Viewing;
