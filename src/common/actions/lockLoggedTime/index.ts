export * from './actionTypes';
export * from './lockLoggedTime';
