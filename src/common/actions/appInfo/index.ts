export * from './actionCreators';
export * from './actionTypes';
