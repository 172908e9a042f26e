export { ReziseHandleWrapper, StyledTextAreaWrapper } from './components/styles';
export { default } from './RichText';
