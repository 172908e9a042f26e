import styled, { css } from 'styled-components';
import { E400 } from '@/ui/deprecated/Kestova/Elevations';
import {
  ReziseHandleWrapper,
  StyledTextAreaWrapper,
} from '@/ui/deprecated/Kestova/RichText/components/styles';

/** At rest a quiet patch of the task's colour, a sheet of paper in hand while it is written on. */
export const NotesBox = styled.div<{ $isEditing: boolean }>`
  position: relative;

  && ${StyledTextAreaWrapper} {
    /* Above the shade, also while that still fades. */
    z-index: 2;
    padding: 8px 10px 8px 16px;
    font-size: 13px;
    line-height: 22px;

    &::before {
      border-color: transparent;
    }
    /* Its lines end at the same place, whether they can be written or only read. */
    ${ReziseHandleWrapper} {
      width: calc(100% + 6px);
    }
    @media (forced-colors: none) {
      &::after {
        content: none;
      }
    }
    ${({ $isEditing }) =>
      $isEditing &&
      css`
        border-radius: 5px;
        ${E400}
      `}
  }
`;
