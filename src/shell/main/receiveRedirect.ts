import { createServer, type ServerResponse } from 'node:http';

// Registered with the provider, so the port is fixed.
const HOST = '127.0.0.1';
const PORT = 42813;
const PATH = '/callback';
export const REDIRECT_ADDRESS = `http://${HOST}:${PORT}${PATH}`;

/** Milliseconds; whoever has closed the browser's page never comes back from it. */
const LONGEST_WAIT = 10 * 60_000;

/** The port is taken, say, or there is no browser. */
export class SignInNotBegunError extends Error {}

type Redirect<T> = {
  /** A redirect without it comes from somebody else and changes nothing. */
  state: string;
  successPage: string;
  onListening: () => Promise<void>;
  onCode: (code: string) => Promise<T>;
};

const answer = (response: ServerResponse, status: number, text: string) =>
  response
    .writeHead(status, { 'content-type': 'text/plain; charset=utf-8', connection: 'close' })
    .end(text);

/** Waits on the loopback port for the provider's redirect and gives back what its code is good for. */
export const receiveRedirect = <T>({ state, successPage, onListening, onCode }: Redirect<T>) =>
  new Promise<T>((resolve, reject) => {
    let isAnswered = false;

    const giveUp = () => {
      if (isAnswered) return;
      server.close();
      reject(new Error('Nobody came back from the browser'));
    };

    const server = createServer(async (request, response) => {
      // Not read as an address: anybody on this machine can ask for "//", which is none.
      const [path, query] = (request.url ?? '').split('?');
      const parameters = new URLSearchParams(query);
      const isExpected = path === PATH && parameters.get('state') === state && !isAnswered;
      if (!isExpected) {
        answer(response, 404, 'Not found');
        return;
      }
      isAnswered = true;
      clearTimeout(limit);
      try {
        const code = parameters.get('code');
        if (!code) throw new Error(parameters.get('error') ?? 'No code came back');
        const result = await onCode(code);
        response.writeHead(302, { location: successPage, connection: 'close' }).end();
        resolve(result);
      } catch (error) {
        answer(response, 400, 'The sign-in was not completed. You can close this page.');
        reject(error);
      } finally {
        server.close();
      }
    });

    const limit = setTimeout(giveUp, LONGEST_WAIT);
    const fail = (cause: unknown) => {
      clearTimeout(limit);
      server.close();
      reject(new SignInNotBegunError(String(cause)));
    };
    server.on('error', fail);
    server.listen(PORT, HOST, () => onListening().catch(fail));
  });
