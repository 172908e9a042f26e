export * from './actionTypes';
export * from './taskMetas';
