import { createListenerMiddleware } from '@reduxjs/toolkit';
import type { ReduxState } from '../../../state/reduxState';

/** Lets the remote resolution hear of every action once the store has taken it. */
export const searchRemoteResolveListener = createListenerMiddleware<ReduxState>();
