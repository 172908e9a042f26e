export * from './actionTypes';
export * from './timeRange';
