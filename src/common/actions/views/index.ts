export * from './actionTypes';
export * from './applyView';
export * from './lib/tracking';
export * from './lib/viewLastUsedStorage';
export * from './loadInitialView';
export * from './views';
export * from './views.helpers';
