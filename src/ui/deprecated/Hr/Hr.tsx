import type { CSSProperties, ReactNode } from 'react';
import styled from 'styled-components';

const Rule = styled.div`
  position: relative;
  display: flex;
  align-items: center;
  justify-content: center;
  width: 100%;
  height: 1px;
  margin: 33px 0 31px;
  overflow: visible;
  background: ${({ theme }) => theme.lightGrey};
`;

const Caption = styled.span`
  ${({ theme }) => theme.antialias}
  padding: 0 20px;
  color: ${({ theme }) => theme.blueGrey};
  font-size: 14px;
  font-weight: 500;
  letter-spacing: 0.1px;
`;

type HrProps = {
  style?: CSSProperties;
  /** The caption, in the rule's middle. */
  children?: ReactNode;
  /** What the rule stands on; it hides the rule behind the caption. */
  bg?: string;
};

export const Hr = ({ style, children, bg = '#fff' }: HrProps) => (
  <Rule style={style}>{children && <Caption style={{ background: bg }}>{children}</Caption>}</Rule>
);
