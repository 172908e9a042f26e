export { PrivateRoute } from './PrivateRoute';
export { Routes } from './Routes';
