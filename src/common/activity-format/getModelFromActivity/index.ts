export { getModelFromActivity } from './getModelFromActivity';
