import { createServer, type ServerResponse } from 'node:http';

// Registered with the provider, so the port is fixed.
const HOST = '127.0.0.1';
const PORT = 42813;
const PATH = '/callback';
export const REDIRECT_ADDRESS = `http://${HOST}:${PORT}${PATH}`;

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

    const fail = (error: unknown) => {
      server.close();
      reject(error);
    };
    server.on('error', fail);
    server.listen(PORT, HOST, () => onListening().catch(fail));
  });
