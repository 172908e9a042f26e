import type { ReactNode } from 'react';
import styled from 'styled-components';
import { ZEP } from '@/ui/deprecated/Kestova/Colors';
import { TextS14 } from '@/ui/deprecated/Kestova/Typography';

interface TextProps {
  children: ReactNode;
  className?: string;
  centered?: boolean;
}

export const StyledText = styled.div<{ $centered: boolean }>`
  ${TextS14.R400}
  color: ${ZEP.Lt.Emphasis.High};
  text-align: ${({ $centered }) => ($centered ? 'center' : 'left')};
`;

const Text = ({ children, className, centered = true }: TextProps) => (
  <StyledText className={className} $centered={centered}>
    {children}
  </StyledText>
);

export default Text;
