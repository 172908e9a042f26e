export * from './actionTypes';
export * from './assignRoleToJobTitle';
export * from './roles';
