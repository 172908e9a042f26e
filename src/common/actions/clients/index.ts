export * from './actionTypes';
export * from './clients';
