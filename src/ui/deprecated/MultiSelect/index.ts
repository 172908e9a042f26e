export { MultiSelect as default } from './MultiSelect';
export { LabelWrapper, MultiSelectContainer, TokenWrapper } from './styles';
