export { InputNumber } from './InputNumber';
export { InputText } from './InputText';
