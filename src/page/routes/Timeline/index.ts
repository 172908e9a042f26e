export { Empty } from './Empty';
export { EmptyIcon } from './EmptyIcon';
export { Timeline } from './Timeline';
