import type { ReactNode } from 'react';
import styled from 'styled-components';

/** The padding leaves room for the tails of letters. */
const CutText = styled.span`
  min-width: 0;
  padding: 3px 0;
  overflow: hidden;
  text-overflow: ellipsis;
  white-space: nowrap;
`;

/** A bare text in a flex line is cut without an ellipsis; in a box of its own it gets one. */
export const cutText = (content: ReactNode) =>
  typeof content === 'string' || typeof content === 'number' ? (
    <CutText>{content}</CutText>
  ) : (
    content
  );
