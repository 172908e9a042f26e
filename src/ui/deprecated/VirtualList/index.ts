export { default } from './VirtualList';
