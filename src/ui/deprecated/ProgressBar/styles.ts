/*
 * Styles a rounded track and the fill inside it, whose width eases over 0.25 s, as long as one
 * tick.
 */
import styled from 'styled-components';

export const ProgressBarContainer = styled.div`
  position: relative;
  width: 160px;
  height: 10px;
  overflow: hidden;
  border-radius: 5px;
  background: ${({ theme }) => theme.grey};
`;

export const ProgressIndicator = styled.div`
  position: absolute;
  top: 0;
  left: 0;
  height: 100%;
  background: ${({ theme }) => theme.blue};
  transition: width 0.25s ease-in-out;
`;
