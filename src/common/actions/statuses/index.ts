export * from './actionTypes';
export * from './statuses';
