/*
 * Connects the store's actions to a state machine that resolves the search filters, and puts its
 * results back into the store. Signing in hands the machine a token, a change of search or view
 * hands it new parameters, and signing out clears both and drops the connection. The listeners of
 * one start share a machine, a socket and a single subscription to results.
 */
import type { ListenerEffectAPI, ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import { createActor, type Subscription } from 'xstate';
import { FeatureFlag } from '@/libs/featureFlags/FeatureFlag';
import { featureFlags } from '@/libs/featureFlags/featureFlags';
import { CLEAR_JWT, GET_JWT_SUCCESS } from '../../../actions/jwt/actionTypes';
import { SEARCH_SERVICE_READY } from '../../../actions/search/actionTypes';
import { getIsLogTimeView } from '../../../selectors/appInfo/scheduleView';
import { getUser } from '../../../selectors/currentUser/getUser';
import { selectIsSearchContextLoaded } from '../../../selectors/searchSlice';
import { getActiveFilters } from '../../../selectors/views/getActiveFilters';
import type { ReduxState } from '../../../state/reduxState';
import { searchResultsUpdateAction } from '../../../store/searchResults/searchResults.actions';
import { listenedActions, listenedActionsForResolveRevalidation } from './listenedActions';
import { SearchRemoteResolveMachine } from './SearchRemoteResolveMachine';
import { createSearchContextSocket } from './searchContextSocket';
import { searchRemoteResolveListener } from './searchRemoteResolveListener';

type ListenerApi = ListenerEffectAPI<ReduxState, ThunkDispatch<ReduxState, unknown, UnknownAction>>;

/**
 * One search may bring several results, and only the first finds the context not yet loaded.
 */
const markReady = ({ dispatch, getState }: ListenerApi) => {
  if (!selectIsSearchContextLoaded(getState())) dispatch({ type: SEARCH_SERVICE_READY });
};

/**
 * The flag turns revalidation off, hence the negation. It is read at each request, so a switch
 * counts without a new start.
 */
const isRevalidationOn = () =>
  !featureFlags.isFeatureEnabled(FeatureFlag.SearchBeyondLimitsDisableRevalidation);

/** Lets the service resolve the filters from now on; gives what ends that. */
export const startListeningSearchRemoteResolve = (): (() => void) => {
  const socket = createSearchContextSocket();
  const machine = createActor(SearchRemoteResolveMachine, { input: { socket } });
  let results: Subscription | undefined;
  machine.start();

  const { startListening } = searchRemoteResolveListener;
  const stopListening = [
    startListening({
      predicate: ({ type }) => type === GET_JWT_SUCCESS,
      // Effects run after the reducers, so the token is read from the state and not from the
      // action.
      effect: (_action, { getState }) => {
        const { accessToken } = getState().jwt;
        if (accessToken) machine.send({ type: 'authTokenReceived', payload: accessToken });
      },
    }),

    startListening({
      // The context sent below depends on the view, so a switch of view has to resolve again even
      // with the same filters.
      predicate: ({ type }, after, before) =>
        listenedActions.includes(type) ||
        // Signing out may end the log-time view too, but there is nothing left to search.
        (type !== CLEAR_JWT && getIsLogTimeView(after) !== getIsLogTimeView(before)),
      effect: (_action, api) => {
        const state = api.getState();
        const filters = getActiveFilters(state);
        // Replaces the handler of the search before; otherwise each search would add one more and
        // a single result would be dispatched several times. The new one is in place before the
        // machine is told anything, so no result can slip by.
        results?.unsubscribe();
        results = machine.on('searchResultsUpdated', ({ payload }) => {
          api.dispatch(searchResultsUpdateAction(payload));
          markReady(api);
        });

        if (filters.length === 0) {
          machine.send({ type: 'searchParamsUpdatedWithNoFilters' });
          markReady(api);
          return;
        }
        const context = getIsLogTimeView(state) ? 'logged_time' : 'schedule';
        machine.send({
          type: 'searchParamsUpdated',
          payload: { filters, context, user: getUser(state) },
        });
      },
    }),

    startListening({
      predicate: ({ type }) => listenedActionsForResolveRevalidation.includes(type),
      effect: () => {
        if (isRevalidationOn()) machine.send({ type: 'searchContextRevalidationRequested' });
      },
    }),

    startListening({
      predicate: ({ type }) => type === CLEAR_JWT,
      effect: () => {
        // The machine is reset but not stopped, so a later sign-in can still send it a new token.
        machine.send({ type: 'searchParamsUpdatedWithNoFilters' });
        machine.getSnapshot().context.authMachine.send({ type: 'signedOut' });
        socket.disconnect();
      },
    }),
  ];

  return () => {
    results?.unsubscribe();
    machine.stop();
    // The listener middleware outlives this call, so listeners left in it would go on sending to a
    // stopped machine.
    for (const stop of stopListening) stop();
  };
};
