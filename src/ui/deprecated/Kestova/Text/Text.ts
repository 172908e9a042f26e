import styled from 'styled-components';
import { ZEP } from '../Colors';

const { Low, Medium, High } = ZEP.Lt.Emphasis;
const COLORS = new Map<string, string>([
  ['low', Low],
  ['medium', Medium],
  ['high', High],
]);

/** A run of text in one of three strengths; without one it keeps the colour around it. */
export const Text = styled.span.withConfig({
  shouldForwardProp: (name) => name !== 'emphasis',
})<{ emphasis?: 'low' | 'medium' | 'high' }>`
  color: ${({ emphasis = '' }) => COLORS.get(emphasis)};
`;
