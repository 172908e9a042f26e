export * from './actionTypes';
export * from './departments';
