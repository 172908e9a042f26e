export * from './changeSchedule';
export { formatTimeoffForRequest } from './formatTimeoffForRequest';
export * from './loadTimeoffs';
export * from './timeoffs';
