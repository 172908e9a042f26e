import { createHash, randomBytes } from 'node:crypto';
import { REDIRECT_ADDRESS, receiveRedirect } from './receiveRedirect';

const AUTHORIZATION_ADDRESS = 'https://accounts.google.com/o/oauth2/v2/auth';
const TOKEN_ADDRESS = 'https://oauth2.googleapis.com/token';
const EXCHANGE_TIMEOUT = 30_000;

type GoogleSignInOptions = {
  clientId: string;
  clientSecret: string;
  /** Where the browser goes after a successful sign-in. */
  successPage: string;
  openBrowser: (address: string) => Promise<void>;
  fetch: (address: string, init: RequestInit) => Promise<Response>;
};

const randomText = () => randomBytes(32).toString('base64url');

const authorizationAddress = (clientId: string, state: string, verifier: string) => {
  const address = new URL(AUTHORIZATION_ADDRESS);
  address.search = new URLSearchParams({
    response_type: 'code',
    client_id: clientId,
    redirect_uri: REDIRECT_ADDRESS,
    scope: 'profile email',
    access_type: 'offline',
    // Else Google takes a browser's only account unasked, again and again if the service refuses it.
    prompt: 'select_account',
    state,
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
  }).toString();
  return address.href;
};

/** Signs in with Google in the system browser and gives back the access token alone. */
export const createGoogleSignIn = (options: GoogleSignInOptions) => {
  let addressUnderWay: string | undefined;

  const exchange = async (code: string, verifier: string) => {
    const response = await options.fetch(TOKEN_ADDRESS, {
      method: 'POST',
      body: new URLSearchParams({
        grant_type: 'authorization_code',
        code,
        code_verifier: verifier,
        client_id: options.clientId,
        client_secret: options.clientSecret,
        redirect_uri: REDIRECT_ADDRESS,
      }),
      signal: AbortSignal.timeout(EXCHANGE_TIMEOUT),
    });
    if (!response.ok) throw new Error(`Google refused the code with status ${response.status}`);
    const tokens: { access_token?: unknown } = await response.json();
    if (typeof tokens.access_token !== 'string') throw new Error('Google sent no access token');
    return tokens.access_token;
  };

  /** While a sign-in waits, a further call only opens its page again and gives nothing back. */
  return async (): Promise<string | undefined> => {
    if (addressUnderWay) {
      await options.openBrowser(addressUnderWay);
      return undefined;
    }
    const state = randomText();
    const verifier = randomText();
    const address = authorizationAddress(options.clientId, state, verifier);
    addressUnderWay = address;
    try {
      return await receiveRedirect({
        state,
        successPage: options.successPage,
        onListening: () => options.openBrowser(address),
        onCode: (code) => exchange(code, verifier),
      });
    } finally {
      addressUnderWay = undefined;
    }
  };
};
