export * from './accounts';
export * from './actionTypes';
