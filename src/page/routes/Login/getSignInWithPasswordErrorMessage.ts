import { t } from '@/libs/i18n/t';
import { isRecord } from '@/libs/utils/records';
import { OvertakenError } from '@/page/contexts/auth/turns';
import { isUnanswered } from '@/page/lib/isUnanswered';
import { SUPPORT_EMAIL } from './serviceAddresses';

const ACCOUNT_DISABLED = 'Your account has been disabled';

/** Whether the service refused the sign-in, as against a request that failed. */
export const isSigninError = (error: unknown): error is { error: string } =>
  isRecord(error) && typeof error.error === 'string';

export const getSigninErrorDescription = (error: unknown): string =>
  isSigninError(error) ? error.error : '';

/** `refusal` is said to whom the service doesn't let in; nothing where another sign-in has the say. */
export const getSignInErrorMessage = (error: unknown, refusal: string): string => {
  if (error instanceof OvertakenError) return '';
  if (isUnanswered(error)) return t('4toIxt', 'The service can’t be reached. Please try again.');
  return getSigninErrorDescription(error) === ACCOUNT_DISABLED
    ? `${ACCOUNT_DISABLED}. Please contact ${SUPPORT_EMAIL} to resolve this issue.`
    : refusal;
};

export const getSignInWithPasswordErrorMessage = (error: unknown): string =>
  getSignInErrorMessage(error, 'Incorrect email or password');
