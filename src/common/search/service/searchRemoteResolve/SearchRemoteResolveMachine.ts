/*
 * Searches by the given filters, emits what was found and then keeps the results current through a
 * subscription to the search's context. New filters start a search from whichever state the
 * machine is in, while a failed search or subscription goes through a pause first. Results are
 * emitted before the socket is signed in; only the subscription waits for that. The sign-in runs
 * in a child actor that outlives the single searches, and the stored filters serve each repeated
 * search.
 */
import { type ActorRefFrom, assign, emit, raise, sendTo, setup } from 'xstate';
import type { FoundIds } from '../../../store/searchResults/searchResults.selectors';
import type { SearchResolveParams } from '../../api/types';
import { type ContextEvent, contextSubscribeLogic } from './contextSubscribeLogic';
import { RETRY_BASE_TIMEOUT } from './retry';
import { SocketAuthenticationMachine } from './SocketAuthenticationMachine';
import type { SearchContextSocket } from './searchContextSocket';
import { searchResolveApiLogic } from './searchResolveApiLogic';

/**
 * Filters and tokens come from outside, context events from the subscription and
 * `socketAuthSuccessful` from the sign-in actor. The machine raises `searchResolveSuccessful`
 * itself, once the answer's context id is stored, because the subscription reads that id when it
 * starts.
 */
type ResolveEvent =
  | ContextEvent
  | { type: 'authTokenReceived'; payload: string }
  | { type: 'searchParamsUpdated'; payload: SearchResolveParams }
  | { type: 'searchParamsUpdatedWithNoFilters' }
  | { type: 'searchContextRevalidationRequested' }
  | { type: 'searchResolveSuccessful' }
  | { type: 'socketAuthSuccessful' };

type Context = {
  /** Of the last answer. */
  contextId: string | null;
  /**
   * Kept for retries, expiry and revalidation. It is null only in `waiting`, which nothing but new
   * filters can leave for a search.
   */
  searchResolveParams: SearchResolveParams | null;
  authMachine: ActorRefFrom<typeof SocketAuthenticationMachine>;
  socket: SearchContextSocket;
  resolveAttempts: number;
};

const emitResults = (payload: FoundIds) => ({ type: 'searchResultsUpdated' as const, payload });

/** Lets the service find what passes the filters, then follows what changes there. */
export const SearchRemoteResolveMachine = setup({
  types: {
    context: {} as Context,
    events: {} as ResolveEvent,
    emitted: {} as ReturnType<typeof emitResults>,
    input: {} as { socket: SearchContextSocket },
  },
  actors: {
    authMachine: SocketAuthenticationMachine,
    searchResolve: searchResolveApiLogic,
    contextSubscribe: contextSubscribeLogic,
  },
  actions: {
    countFailure: assign({ resolveAttempts: ({ context }) => context.resolveAttempts + 1 }),
  },
  guards: {
    // Asks the child for its present state, because its success event is handled only in
    // `waitingForSocketAuth`. A sign-in that ended during the search would otherwise go unnoticed
    // and the machine would wait for an event already past.
    isSocketAuthenticated: ({ context }) =>
      context.authMachine.getSnapshot().matches('authenticated'),
  },
  delays: {
    // The count is 1 after a success and is raised before the pause begins: 2 * 500 = 1000 ms
    // after the first failure, 1500 after the second. New filters skip the pause but don't reset
    // the count.
    resolveRetryTimeout: ({ context }) => context.resolveAttempts * RETRY_BASE_TIMEOUT,
  },
}).createMachine({
  id: 'searchRemoteResolve',
  // The sign-in actor is spawned here and not invoked by a state, so changing states doesn't stop
  // it.
  context: ({ input: { socket }, spawn }) => ({
    contextId: null,
    searchResolveParams: null,
    authMachine: spawn('authMachine', { id: 'authMachine', input: { socket } }),
    socket,
    resolveAttempts: 1,
  }),
  initial: 'waiting',
  on: {
    authTokenReceived: {
      actions: sendTo('authMachine', ({ event }) => ({
        type: 'authenticate',
        payload: event.payload,
      })),
    },
    searchParamsUpdated: {
      target: '.resolving',
      reenter: true,
      actions: assign({ searchResolveParams: ({ event }) => event.payload }),
    },
    searchParamsUpdatedWithNoFilters: {
      target: '.waiting',
      actions: assign({ searchResolveParams: null }),
    },
  },
  states: {
    waiting: {},
    resolving: {
      invoke: {
        src: 'searchResolve',
        // Read anew at each entry, after the transition's own actions, so new filters are already
        // stored.
        input: ({ context }) => context.searchResolveParams,
        onDone: {
          actions: [
            assign({ contextId: ({ event }) => event.output.contextId, resolveAttempts: 1 }),
            emit(({ event }) => emitResults(event.output.result)),
            raise({ type: 'searchResolveSuccessful' }),
          ],
        },
        onError: { target: 'resolveFailed', actions: 'countFailure' },
      },
      on: {
        searchResolveSuccessful: [
          { guard: 'isSocketAuthenticated', target: 'subscribed' },
          { target: 'waitingForSocketAuth' },
        ],
      },
    },
    resolveFailed: { after: { resolveRetryTimeout: 'resolving' } },
    waitingForSocketAuth: {
      on: { socketAuthSuccessful: 'subscribed', searchContextRevalidationRequested: 'resolving' },
    },
    subscribed: {
      invoke: {
        src: 'contextSubscribe',
        // Fixed for as long as this state lasts. Leaving it stops the actor, which unsubscribes
        // from this same id before a new search can bring another.
        input: ({ context: { socket, contextId } }) => ({ socket, contextId }),
      },
      on: {
        searchContextExpired: 'resolving',
        searchContextRevalidationRequested: 'resolving',
        // A refused subscription would ask the service without a pause.
        searchContextFailed: { target: 'resolveFailed', actions: 'countFailure' },
        searchResultsUpdated: { actions: emit(({ event }) => emitResults(event.payload)) },
      },
    },
  },
});
