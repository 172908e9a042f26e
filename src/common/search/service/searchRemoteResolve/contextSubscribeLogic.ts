/*
 * Reads a search context's channel and passes its messages to the parent machine as events. The
 * actor lives as long as the state that invokes it, and stopping it ends the subscription.
 */
import { fromCallback } from 'xstate';
import type { SearchResolveResult } from '@/libs/types/remoteSearch';
import type { FoundIds } from '../../../store/searchResults/searchResults.selectors';
import { convertResolveResultsToSearchResults } from '../../api/convertResolveResultsToSearchResults';
import type { ContextMessage, SearchContextSocket } from './searchContextSocket';

export enum ContextEventTypes {
  Expired = 'com.tavro.search.context-expiry',
  Updated = 'com.tavro.search.context-update',
}

/**
 * Expiry lets the parent search again at once, while a failure makes it pause first.
 */
export type ContextEvent =
  | { type: 'searchContextExpired' }
  | { type: 'searchContextFailed' }
  | { type: 'searchResultsUpdated'; payload: FoundIds };

type Input = {
  socket: Pick<SearchContextSocket, 'subscribe' | 'unsubscribe'>;
  contextId: string | null;
};

/**
 * Gives undefined for other message types, which the reader then skips. For an update, the
 * service's result is converted to the form the store uses.
 */
const toEvent = ({ type, data }: ContextMessage): ContextEvent | undefined => {
  if (type === ContextEventTypes.Expired) return { type: 'searchContextExpired' };
  if (type !== ContextEventTypes.Updated) return undefined;
  const { result } = data as { result: SearchResolveResult };
  return { type: 'searchResultsUpdated', payload: convertResolveResultsToSearchResults(result) };
};

/** Follows a search context for as long as it runs. */
export const contextSubscribeLogic = fromCallback<ContextEvent, Input>(
  ({ input: { socket, contextId }, sendBack }) => {
    // Without an id there is no channel to follow, and nothing to clean up either.
    if (!contextId) return undefined;
    const follow = async () => {
      for await (const message of socket.subscribe(contextId)) {
        const event = toEvent(message);
        if (event) sendBack(event);
      }
    };
    // Catches a refused or broken subscription as well as an error while converting a message. A
    // reading that simply ends sends nothing.
    follow().catch(() => sendBack({ type: 'searchContextFailed' }));
    return () => socket.unsubscribe(contextId);
  },
);
