import type { ReactNode } from 'react';
import styled from 'styled-components';
import { Core } from '@/ui/deprecated/Kestova/Colors';
import { DisplayXS, TextXXL } from '@/ui/deprecated/Kestova/Typography';

interface TitleProps {
  children: ReactNode;
  className?: string;
  /** For screens that greet. */
  large?: boolean;
}

export const StyledTitle = styled.h2<{ $large: boolean }>`
  ${({ $large }) => ($large ? DisplayXS.SB600 : `${TextXXL.SB600} line-height: 1.5;`)}
  margin: 0;
  color: ${Core.Text.Default};
  text-align: center;
`;

/** Names a screen. */
const Title = ({ children, className, large = false }: TitleProps) => (
  <StyledTitle className={className} $large={large}>
    {children}
  </StyledTitle>
);

export default Title;
