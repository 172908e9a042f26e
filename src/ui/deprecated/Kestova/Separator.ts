import styled from 'styled-components';

/** A thin upright line, `size` pixels high or as high as what it stands in. */
export const Separator = styled.span.withConfig({
  shouldForwardProp: (name) => name !== 'size',
})<{ size?: number }>`
  display: inline-block;
  width: 1px;
  height: ${({ size }) => (size === undefined ? '100%' : `${size}px`)};
  background: ${({ theme }) => theme.stroke2};
`;
