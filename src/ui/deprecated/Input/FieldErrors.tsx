import IconWarningTriangle from '../Kestova/Icons/Icon/IconWarningTriangle';
import { ErrorText } from '../Text';

type FieldErrorsProps = {
  errors?: readonly string[];
  hasIcon?: boolean;
};

/** What is wrong with a field, a line for each message; equal ones share theirs. */
export const FieldErrors = ({ errors, hasIcon }: FieldErrorsProps) =>
  [...new Set(errors)].filter(Boolean).map((message) => (
    <ErrorText key={message}>
      {hasIcon && <IconWarningTriangle size={20} />} {message}
    </ErrorText>
  ));
