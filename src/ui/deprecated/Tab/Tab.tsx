import type { ComponentPropsWithRef, ReactNode } from 'react';
import Alert from '../Icons/icon-alert';
import { StyledTab, TabCounter, TabLabel } from './styles';

type TabProps = Omit<ComponentPropsWithRef<'button'>, 'children'> & {
  label?: ReactNode;
  /** Not shown while it is 0. */
  counter?: ReactNode;
  active?: boolean;
  /** Marks the tab, in the counter's place, until it is active. */
  hasError?: boolean;
  /** A colour's name in the theme, or its value. */
  color?: string;
  tooltip?: ReactNode;
};

const Tab = ({
  label,
  counter,
  active = false,
  hasError = false,
  disabled = false,
  color,
  tooltip,
  onClick,
  ...attributes
}: TabProps) => (
  <StyledTab
    type="button"
    aria-current={active || undefined}
    {...attributes}
    disabled={disabled}
    onClick={active ? undefined : onClick}
    $active={active}
    $color={color}
    $disabled={disabled}
  >
    <TabLabel>{label}</TabLabel>
    {hasError && !active ? (
      <Alert className="tab-error-icon" />
    ) : (
      !!counter && <TabCounter>{counter}</TabCounter>
    )}
    {tooltip}
  </StyledTab>
);

export default Tab;
