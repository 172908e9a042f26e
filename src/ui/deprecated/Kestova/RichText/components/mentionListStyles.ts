import styled from 'styled-components';
import VirtualList from '../../../VirtualList/VirtualList';
import { Settings } from '../../Animation';

const { Duration, Easing } = Settings;

export const StyledVirtualList = styled(VirtualList<object>)`
  position: absolute;
  top: calc(var(--top, 0) * 1px + 2px);
  left: calc(var(--left, 0) * 1px);
  z-index: 2010;
  width: 250px;

  &.virtual-list-enter {
    opacity: 0;
    transform: translateY(-5px) scale(0.95);
    transform-origin: top left;
  }
  &.virtual-list-enter-active {
    opacity: 1;
    transform: none;
    transition:
      opacity ${Duration.Slow} ${Easing.InOutCurve},
      transform ${Duration.Slow} ${Easing.OutBounce};
  }
  &.virtual-list-exit {
    opacity: 1;
  }
  &.virtual-list-exit-active {
    opacity: 0;
    transform: scale(0.95);
    transition: 100ms;
    transition-property: opacity, transform;
  }
`;
