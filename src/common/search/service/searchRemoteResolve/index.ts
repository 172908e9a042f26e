export { ContextEventTypes, contextSubscribeLogic } from './contextSubscribeLogic';
export { listenedActions, listenedActionsForResolveRevalidation } from './listenedActions';
export { RETRY_BASE_TIMEOUT } from './retry';
export { SearchRemoteResolveMachine } from './SearchRemoteResolveMachine';
export { SocketAuthenticationMachine } from './SocketAuthenticationMachine';
export { searchRemoteResolveListener } from './searchRemoteResolveListener';
export { searchResolveApiLogic } from './searchResolveApiLogic';
export { startListeningSearchRemoteResolve } from './startListeningSearchRemoteResolve';
