export { bindVal } from './bindVal';
export { getErrors } from './getErrors';
