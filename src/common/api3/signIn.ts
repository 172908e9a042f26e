import { config } from '@/libs/config/config';
import type { TokenReply } from '@/libs/types/tokenReply';
import { request } from '../lib/request/request';
import type { RequestOptions } from '../lib/request/types';

const FORM = 'application/x-www-form-urlencoded';
/** Nothing sends these calls a second time. */
const LAST_ATTEMPT = 2;

const getClientId = () =>
  config.requestClientId ? { client_id: config.requestClientId } : undefined;

const signInOnce = (fields: object) =>
  request.post<TokenReply>(
    'token',
    { client_id: 'mobile', ...getClientId(), ...fields },
    { version: 'f3', contentType: FORM },
    true,
    LAST_ATTEMPT,
  );

const mobileSignInWithPassword = ({ username, password }: { username: string; password: string }) =>
  signInOnce({ username, password, external_source: config.isNativeTimerApp });

const mobileSignInWithGoogle = ({ token }: { token: string }) =>
  signInOnce({ sso_type: 'google', sso_token: token, external_source: config.isNativeTimerApp });

const mobileSignInWithApple = ({ code }: { code: string }) =>
  signInOnce({ sso_type: 'apple', sso_code: code, external_source: config.isNativeTimerApp });

type MagicToken = { magic_token: string; device_id: string };

const mobileSignInWithMagicToken = ({ magic_token, device_id }: MagicToken) =>
  signInOnce({ magic_token, device_id });

/** Asks the service to mail a sign-in link that only this device can use. */
const generateMagicLink = ({ email, device_id }: { email: string; device_id: string }) => {
  const options: RequestOptions = {
    version: 'f3',
    hostname: config.api.apiHostname,
    contentType: FORM,
    headers: { 'X-Device-Id': device_id },
    timeout: 30_000,
  };
  return request.post('magic', { email, device_id }, options, true, LAST_ATTEMPT);
};

/** Goes out with the store's access token, even an expired one; fails without one. */
const refreshToken = ({ refresh_token }: { refresh_token: string }) =>
  request.post<TokenReply>(
    'token',
    { refresh_token, external_source: config.isNativeTimerApp, ...getClientId() },
    { version: 'f3', contentType: FORM },
  );

const signIn = (fields: object) =>
  request.post<TokenReply>('token', { ...fields, ...getClientId() }, { version: 'f3' });

const formOf = (name: string, fields: Record<string, string | number>) => {
  const form = new FormData();
  for (const [field, value] of Object.entries(fields)) form.set(`${name}[${field}]`, `${value}`);
  return form;
};

type Credentials = { email: string; password: string };

const login = ({ email, password, companyId }: Credentials & { companyId: number | string }) =>
  request.form('login', formOf('LoginForm', { email, password, company_id: companyId }), {
    hostname: '',
    version: '',
  });

const addToCompany = async ({ email, password }: Credentials): Promise<unknown> => {
  const form = formOf('multi_account', { email, password });
  const reply = await request.form('me-api/exist', form, { hostname: '', version: '' });
  return typeof reply === 'string' ? JSON.parse(reply) : reply;
};

export const signInOperations = {
  mobileSignInWithPassword,
  mobileSignInWithGoogle,
  mobileSignInWithApple,
  mobileSignInWithMagicToken,
  generateMagicLink,
  refreshToken,
  signIn,
  login,
  addToCompany,
};
