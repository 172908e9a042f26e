export * from './actionTypes';
export * from './appInfo';
