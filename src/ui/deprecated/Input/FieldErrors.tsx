import IconWarningTriangle from '../Kestova/Icons/Icon/IconWarningTriangle';
import { ErrorText } from '../Text';

type FieldErrorsProps = {
  /** By which the field is described. */
  id: string;
  errors?: readonly string[];
  hasIcon?: boolean;
};

/** What is wrong with a field, a line for each message; equal ones share theirs. */
export const FieldErrors = ({ id, errors, hasIcon }: FieldErrorsProps) => {
  const messages = [...new Set(errors)].filter(Boolean);
  if (messages.length === 0) return null;
  return (
    <div id={id} role="alert">
      {messages.map((message) => (
        <ErrorText key={message}>
          {hasIcon && <IconWarningTriangle size={20} />} {message}
        </ErrorText>
      ))}
    </div>
  );
};
