/*
 * Lays out a heading and its text side by side, centred vertically, with 24px between adjacent
 * rows.
 */
import styled from 'styled-components';
import { ZEP } from '../Colors';
import { TextM, TextXXL } from '../Typography';

export const CardRow = styled.div`
  display: flex;
  align-items: center;
  color: ${ZEP.Lt.Emphasis.High};

  & + & {
    margin-top: 24px;
  }
  h5,
  p {
    margin: 0;
  }
  h5 {
    ${TextXXL.SB600}
  }
  p {
    ${TextM.R400}
  }
`;
