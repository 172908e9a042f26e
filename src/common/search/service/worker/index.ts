export type { SearchWorkerApi } from './searchWorkerApi';
export { searchWorkerResultMiddleware } from './searchWorkerResultMiddleware';
