export * from './actionTypes';
export * from './holidays';
