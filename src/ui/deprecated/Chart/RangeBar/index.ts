export { default, default as RangeBar } from './RangeBar';
