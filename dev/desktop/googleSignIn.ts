const GOOGLE_PAGE = 'https://accounts.google.com/o/oauth2/v2/auth';
const TOKEN_ADDRESS = 'https://oauth2.googleapis.com/token';

/** Where the desk's browser finds an address: the desk has a page of its own for Google's. */
export const toBrowserAddress = (address: string) =>
  address.replace(GOOGLE_PAGE, '/google-sign-in');

/** That page's code is the e-mail address of who signs in, which dev/service takes as token. */
export const exchangeCode = (address: string, { body }: RequestInit) =>
  address === TOKEN_ADDRESS && body instanceof URLSearchParams
    ? Response.json({ access_token: body.get('code') })
    : undefined;
