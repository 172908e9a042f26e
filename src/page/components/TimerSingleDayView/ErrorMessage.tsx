import { errorMessage } from './errorMessage.css';

export const ErrorMessage = ({ message }: { message?: string }) => (
  <div className={errorMessage} role="alert">
    {message}
  </div>
);
