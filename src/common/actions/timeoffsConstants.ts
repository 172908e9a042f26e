export * from './timeoffs/actionTypes';
