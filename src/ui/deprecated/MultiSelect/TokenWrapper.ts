import styled from 'styled-components';
import { Tag } from '../Kestova/Tags/Tag';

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
