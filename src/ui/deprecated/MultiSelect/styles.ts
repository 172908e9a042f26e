import styled from 'styled-components';
import { InputWrapper } from '../Input/styles';
import { ZEP } from '../Kestova/Colors';
import { Tag } from '../Kestova/Tags/Tag';
import { Label12 } from '../Kestova/Typography';

export const LabelWrapper = styled.span`
  ${Label12.M500}
  display: flex;
  margin-bottom: 8px;
  color: ${ZEP.Lt.Emphasis.Medium};

  > span {
    margin-right: 5px;
  }
`;

type TokenProps = {
  /** Darkens the border. */
  border?: boolean;
  isClickable?: boolean;
};

/** A tag as it stands in a field. */
export const TokenWrapper = styled(Tag).withConfig({
  shouldForwardProp: (name) => name !== 'border' && name !== 'isClickable',
})<TokenProps>`
  && {
    position: relative;
    z-index: 1;
    border: 1px solid ${({ theme, border }) => (border ? 'black' : theme.lightGrey)};
    cursor: ${({ isClickable }) => isClickable && 'pointer'};
  }
`;

/** Restyles the select's box, in which the tags and the input flow. */
export const MultiSelectContainer = styled.div<{ $hidesCaret: boolean }>`
  display: flex;
  flex-direction: column;
  width: 100%;
  caret-color: ${({ $hidesCaret }) => $hidesCaret && 'transparent'};

  && ${InputWrapper} {
    padding: 0;

    .input-container {
      /* A line full of tags leaves no room to type, so the input goes below it. */
      flex: 1 0 60px;

      input {
        height: 32px;
      }
      &:first-child input {
        text-indent: 12px;
      }
    }
  }
  &&.medium ${InputWrapper} {
    gap: 4px;
    padding: 4px;
  }
  &&.large ${InputWrapper} {
    gap: 6px;
    padding: 6px;
  }

  @media (-ms-high-contrast: none) {
    && ${InputWrapper},
    && .input-container {
      height: auto;
    }
    && .input-container {
      padding-right: 36px;
    }
    && .input-container .icon {
      position: absolute;
      right: 10px;
      bottom: 2px;
      width: 24px;
      height: 24px;
    }
  }
`;
