export { InputTime } from './InputTime';
export { useInputTime } from './useInputTime';
