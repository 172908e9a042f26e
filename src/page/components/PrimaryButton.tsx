import { type MouseEventHandler, memo, type ReactNode } from 'react';
import { Button } from '@/ui/deprecated/Button/Button';

interface PrimaryButtonProps {
  children: ReactNode;
  /** While it is, clicks do nothing. */
  isLoading?: boolean;
  onClick?: MouseEventHandler<HTMLButtonElement>;
}

/** It submits no form by itself: the form's submission is its `onClick`. */
const PrimaryButton = memo(({ children, isLoading, onClick }: PrimaryButtonProps) => (
  <Button type="button" size="large" loader={isLoading} onClick={onClick}>
    {children}
  </Button>
));

export default PrimaryButton;
