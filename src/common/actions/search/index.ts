export * from './actionTypes';
export * from './filters';
export * from './savedSearches';
export * from './searchContext';
