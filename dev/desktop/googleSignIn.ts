import { type AddressInfo, Server } from 'node:net';

const GOOGLE_PAGE = 'https://accounts.google.com/o/oauth2/v2/auth';
const TOKEN_ADDRESS = 'https://oauth2.googleapis.com/token';

const REDIRECT_PORT = 42813;

/** Another desk may be using Google's port, or any program that the system has given it to. */
let ownRedirectPort = REDIRECT_PORT;

const { listen } = Server.prototype;
Server.prototype.listen = function (this: Server, ...[port, ...rest]: unknown[]) {
  if (port !== REDIRECT_PORT) return Reflect.apply(listen, this, [port, ...rest]);
  this.once('listening', () => {
    ownRedirectPort = (this.address() as AddressInfo).port;
  });
  return Reflect.apply(listen, this, [0, ...rest]);
};

/** Where the desk's browser finds an address: the desk has a page of its own for Google's. */
export const toBrowserAddress = (address: string) =>
  address
    .replace(GOOGLE_PAGE, '/google-sign-in')
    .replace(encodeURIComponent(`:${REDIRECT_PORT}`), `:${ownRedirectPort}`);

/** That page's code is the e-mail address of who signs in, which dev/service takes as token. */
export const exchangeCode = (address: string, { body }: RequestInit) =>
  address === TOKEN_ADDRESS && body instanceof URLSearchParams
    ? Response.json({ access_token: body.get('code') })
    : undefined;
