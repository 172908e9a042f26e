/*
 * Sends an access token to the socket and turns the answer into a state. Success is reported to
 * the parent machine; failure leads to a wait and another try with the token held by then. Signing
 * out replaces the token, which ends the retries and voids answers still on their way.
 */
import { assign, enqueueActions, raise, setup } from 'xstate';
import { RETRY_BASE_TIMEOUT } from './retry';
import type { SearchContextSocket } from './searchContextSocket';

type Socket = Pick<SearchContextSocket, 'authenticate'>;

/**
 * `signedOut` has to be sent to this actor itself; the search machine passes on only tokens.
 */
type AuthenticationEvent =
  | { type: 'authenticate'; payload: string }
  | { type: 'socketAuthSuccessful' }
  | { type: 'socketAuthFailed' }
  | { type: 'signedOut' };

/** Keeps the socket signed in with the latest access token. */
export const SocketAuthenticationMachine = setup({
  types: {
    context: {} as { authToken: string; socket: Socket; attempts: number },
    events: {} as AuthenticationEvent,
    input: {} as { socket: Socket },
  },
  delays: { retryTimeout: ({ context }) => context.attempts * RETRY_BASE_TIMEOUT },
  actions: {
    // The assign listed before this action has already stored the new token, so the one captured
    // here is the one being sent. The state stays as it was until the answer comes.
    askSocket: ({ context: { authToken, socket }, self }) => {
      const answer = (type: 'socketAuthSuccessful' | 'socketAuthFailed') => {
        // By then there may be a newer token, or nobody may be signed in.
        if (self.getSnapshot().context.authToken === authToken) self.send({ type });
      };
      // A refusal and a rejected promise both become a failure, so either is tried again.
      socket.authenticate(authToken).then(
        ({ isAuthenticated }) =>
          answer(isAuthenticated ? 'socketAuthSuccessful' : 'socketAuthFailed'),
        () => answer('socketAuthFailed'),
      );
    },
    tellParent: enqueueActions(({ enqueue, self }) => {
      // An actor started on its own has no parent to tell. The successful state is re-entered on
      // each success, so a renewed sign-in is reported too.
      if (self._parent) enqueue.sendTo(self._parent, { type: 'socketAuthSuccessful' });
    }),
  },
}).createMachine({
  id: 'socketAuthentication',
  // The count is raised after a wait, so the first is 1 * 500 ms and the second 2 * 500. Success
  // and signing out set it back to 1.
  context: ({ input: { socket } }) => ({ authToken: '', socket, attempts: 1 }),
  initial: 'unauthenticated',
  on: {
    authenticate: { actions: [assign({ authToken: ({ event }) => event.payload }), 'askSocket'] },
    socketAuthSuccessful: { target: '.authenticated', reenter: true },
    socketAuthFailed: { target: '.authFailed', reenter: true },
    signedOut: { target: '.unauthenticated', actions: assign({ authToken: '', attempts: 1 }) },
  },
  states: {
    unauthenticated: {},
    authenticated: { entry: ['tellParent', assign({ attempts: 1 })] },
    authFailed: {
      after: {
        retryTimeout: {
          actions: [
            assign({ attempts: ({ context }) => context.attempts + 1 }),
            raise(({ context }) => ({ type: 'authenticate' as const, payload: context.authToken })),
          ],
        },
      },
    },
  },
});
