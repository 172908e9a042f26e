export * from './actionTypes';
export * from './statusTypes';
