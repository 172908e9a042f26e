import { styled } from 'styled-components';

/** Holds the whole schedule. Its class names tell the items inside which view they are in. */
export const ScheduleContainer = styled.div<{
  $isDragging: boolean;
}>`
  position: absolute;
  width: 100vw;
  height: 100vh;
  overflow: hidden;
  box-sizing: border-box;
  cursor: ${({ $isDragging }) => ($isDragging ? 'grabbing' : 'auto')};
  -webkit-font-smoothing: antialiased;
  -moz-osx-font-smoothing: grayscale;

  div {
    box-sizing: border-box;
  }

  @media print {
    position: relative;
  }
`;
