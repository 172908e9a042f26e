export * from './actionTypes';
export { formatTimeoffForRequest } from './formatTimeoffForRequest';
export * from './loadTimeoffs';
export * from './timeoffs';
