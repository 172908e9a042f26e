export * from './actionTypes';
export * from './tagGroups';
export * from './tags';
