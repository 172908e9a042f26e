export * from './actionTypes';
export * from './timeoffTypes';
