export { isLoggedItemGhostTask as isGhostTask } from '@/common/components/Schedule/Cell/MainCell/Item/isGhostTask';
export { ClockIcon } from './ClockIcon';
export { getCurrentHours, getSuggestedHours } from './entityHours';
export { getBackgroundAndColor } from './getBackgroundAndColor';
export { getBoxInner } from './getBoxInner';
export { getStyles } from './getStyles';
export { LoggedTimeItem } from './LoggedTimeItem';
export {
  Box,
  BoxInner,
  GhostBox,
  HourElement,
  IconsContainer,
  IconsContainerWrapper,
  LogButtonsWrapper,
  RightSide,
  StyledLogWrapperMixin,
  Z_INDEX,
} from './styles';
