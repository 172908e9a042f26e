import { type KeyboardEvent, useState } from 'react';
import { useForm } from 'react-hook-form';
import { Link } from 'react-router';
import { logFailure } from '@/common/lib/logFailure';
import { useSafeContext } from '@/libs/hooks/useSafeContext';
import { t } from '@/libs/i18n/t';
import { GOOGLE_TOKEN_REQUEST, GOOGLE_TOKEN_RESPONSE } from '@/messenger/messages';
import { useMainListener } from '@/messenger/useMainListener';
import { useMainMessenger } from '@/messenger/useMainMessenger';
import Google from '@/ui/deprecated/Icons/icon-google';
import { adaptFormFieldError } from '@/ui/deprecated/Input/adaptFormFieldError';
import { InputField } from '@/ui/deprecated/Input/InputField';
import PrimaryButton from '../../components/PrimaryButton';
import TextLink from '../../components/TextLink';
import Title from '../../components/Title';
import { AuthContext } from '../../contexts/auth/AuthContext';
import { AuthRoutesMap } from '../../contexts/auth/AuthRoutesMap';
import { useExernalNavigation } from '../../hooks/useExernalNavigation';
import { ErrorMessage } from './ErrorMessage';
import { findSignInFault } from './findSignInFault';
import {
  getSignInErrorMessage,
  getSignInWithPasswordErrorMessage,
} from './getSignInWithPasswordErrorMessage';
import { Aside, GoogleButton, LoginContainer } from './loginStyles';
import { getSignUpAddress } from './serviceAddresses';
import { useFinishSignIn } from './useFinishSignIn';

/** `login` has no field: its error is that of the last sign-in. */
const EMPTY_FORM = { email: '', password: '', login: '' };

export const Login = () => {
  const auth = useSafeContext(AuthContext, 'AuthContext');
  const send = useMainMessenger();
  const openOutside = useExernalNavigation();
  const finishSignIn = useFinishSignIn();
  const [isBusy, setIsBusy] = useState(false);
  const form = useForm({ defaultValues: EMPTY_FORM });
  const { errors } = form.formState;

  const reason = auth.interrupted && t('kn5Y0L', 'Your session has ended. Please sign in again.');

  const showFailure = (message: string) => {
    if (message) form.setError('login', { message });
  };

  const stay = (message: string) => {
    showFailure(message);
    setIsBusy(false);
    form.setFocus('email');
  };

  const signInWithPassword = async (email: string, password: string) => {
    try {
      const entries = await auth.signInWithPassword(email, password);
      const demand = await finishSignIn(entries, 'password');
      if (demand) stay(demand);
    } catch (error) {
      stay(getSignInWithPasswordErrorMessage(error));
    }
  };

  const submit = () => {
    if (isBusy) return;
    const { email, password } = form.getValues();
    const fault = findSignInFault({ email, password });
    form.clearErrors();
    if (fault) {
      form.setError(fault.field, { message: fault.message }, { shouldFocus: true });
      return;
    }
    setIsBusy(true);
    void signInWithPassword(email, password);
  };

  const submitByKey = (event: KeyboardEvent) => {
    if (event.key === 'Enter' && !event.nativeEvent.isComposing) submit();
  };

  useMainListener(GOOGLE_TOKEN_RESPONSE, async (token) => {
    try {
      if (!token) throw new Error('It couldn’t begin');
      const entries = await auth.signInWithGoogle(token);
      const demand = await finishSignIn(entries, 'google');
      if (demand) showFailure(demand);
    } catch (error) {
      logFailure('Signing in with Google failed', error);
      const refusal = t('m3BlOj', 'This Google account can’t sign in. Please choose another one.');
      showFailure(
        token
          ? getSignInErrorMessage(error, refusal)
          : t('iY3kDk', 'Signing in with Google didn’t work. Please try again.'),
      );
    }
  });

  const field = (name: 'email' | 'password') => {
    const { ref, ...registration } = form.register(name, { onChange: () => form.clearErrors() });
    const fieldErrors = adaptFormFieldError(errors[name]);
    return { ...registration, inputRef: ref, errors: fieldErrors, onKeyDown: submitByKey };
  };

  return (
    <LoginContainer isDisabled={isBusy}>
      <Title large>{t('5lWFkC', 'Sign in')}</Title>
      <ErrorMessage message={errors.login?.message ?? reason} />
      <InputField
        {...field('email')}
        autoFocus
        label={t('ATGYL1', 'Email address')}
        placeholder={t('r5FOa9', 'Enter email address')}
      />
      <InputField
        {...field('password')}
        type="password"
        label={t('8ZsakT', 'Password')}
        placeholder={t('f7sXvi', 'Enter password')}
      />
      <PrimaryButton isLoading={isBusy} onClick={submit}>
        {t('5lWFkC', 'Sign in')}
      </PrimaryButton>
      <Aside>
        {t('glx6on', 'Forgot your password?')}{' '}
        <TextLink as={Link} to={AuthRoutesMap.ResetPassword}>
          {t('OfhWJH', 'Reset')}
        </TextLink>
      </Aside>
      <GoogleButton
        appearance="ghost"
        size="large"
        icon={Google}
        onClick={() => send(GOOGLE_TOKEN_REQUEST, null)}
      >
        {t('dbWo0h', 'Sign in with Google')}
      </GoogleButton>
      <Aside>
        {t('9enRye', 'Don’t have a Tavro account?')}{' '}
        <TextLink onClick={() => openOutside(getSignUpAddress())}>
          {t('e+RpCP', 'Sign up')}
        </TextLink>
      </Aside>
    </LoginContainer>
  );
};
