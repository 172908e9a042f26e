export { VirtualSelectOptionDescription } from './VirtualSelectOptionDescription';
