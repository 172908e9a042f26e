export { TextArea } from './TextArea';
export { TextAreaField } from './TextAreaField';
