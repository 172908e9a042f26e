export { adaptFormFieldError } from './adaptFormFieldError';
export { CurrencyInput } from './CurrencyInput';
export { HoursInput } from './HoursInput';
export { InputAlert } from './InputAlert';
export { InputField as Input } from './InputField';
