export { Option, Radio as default } from './Radio';
export { useRadio } from './useRadio';
