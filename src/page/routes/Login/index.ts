export { ErrorMessage, StyledErrorMessage } from './ErrorMessage';
export {
  getSignInWithPasswordErrorMessage,
  getSigninErrorDescription,
  isSigninError,
} from './getSignInWithPasswordErrorMessage';
export { Login } from './Login';
