export * from './actionTypes';
