export { Element } from './Element';
export { Link } from './Link';
export { Mention } from './Mention';
export { RichTextSurface } from './RichTextSurface';
export {
  ReziseHandleWrapper,
  StyledInput,
  StyledInputContainer,
  StyledTextAreaWrapper,
} from './styles';
export { useMentions } from './useMentions';
