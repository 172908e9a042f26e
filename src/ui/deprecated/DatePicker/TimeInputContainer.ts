import styled from 'styled-components';
import { inputStyles } from './inputStyles';

export const TimeInputContainer = styled.div<{ $is24HourFormat: boolean }>`
  width: ${({ $is24HourFormat }) => ($is24HourFormat ? 85 : 91)}px;

  ${inputStyles}

  input {
    width: ${({ $is24HourFormat }) => ($is24HourFormat ? 60 : 130)}px;
    height: 40px;
    font-variant-numeric: tabular-nums;
  }
`;
