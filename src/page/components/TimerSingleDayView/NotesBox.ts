import styled, { css } from 'styled-components';
import { E400 } from '@/ui/deprecated/Kestova/Elevations';
import { StyledTextAreaWrapper } from '@/ui/deprecated/Kestova/RichText/components/styles';

/** At rest a quiet patch of the task's colour, a sheet of paper in hand while it is written on. */
export const NotesBox = styled.div<{ $isEditing: boolean }>`
  position: relative;

  && ${StyledTextAreaWrapper} {
    padding: 8px 10px 8px 16px;
    font-size: 13px;
    line-height: 22px;

    &::before {
      border-color: transparent;
    }
    @media (forced-colors: none) {
      &::after {
        content: none;
      }
    }
    ${({ $isEditing }) =>
      $isEditing &&
      css`
        z-index: 2;
        border-radius: 5px;
        ${E400}
      `}
  }
`;
