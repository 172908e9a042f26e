import { css, styled } from 'styled-components';
import loadingImage from '../../assets/images/loading.svg';

/** Holds the whole schedule. Its class names tell the items inside which view they are in. */
export const ScheduleContainer = styled.div<{
  $isDragging: boolean;
  /** There will be a day to show. */
  $isWaiting: boolean;
}>`
  position: absolute;
  width: 100vw;
  height: 100vh;
  overflow: hidden;
  box-sizing: border-box;
  cursor: ${({ $isDragging }) => ($isDragging ? 'grabbing' : 'auto')};
  ${({ $isWaiting }) =>
    $isWaiting &&
    css`
      background: url(${loadingImage}) center / 100px no-repeat;
    `}
  -webkit-font-smoothing: antialiased;
  -moz-osx-font-smoothing: grayscale;

  div {
    box-sizing: border-box;
  }

  @media print {
    position: relative;
  }
`;
