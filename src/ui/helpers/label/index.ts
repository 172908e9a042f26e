export { getEntityStatusIcon } from './getEntityStatusIcon';
export { getEntityStatusLabel } from './getEntityStatusLabel';
