export { UIContextProviders } from './UIContextProviders';
