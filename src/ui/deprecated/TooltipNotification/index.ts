export { StyledIconClose, StyledNotification } from './styles';
export { default } from './TooltipNotification';
