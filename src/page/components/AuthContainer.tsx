import type { ReactNode } from 'react';
import styled from 'styled-components';
import { space } from '../theme';

interface AuthContainerProps {
  children: ReactNode;
  className?: string;
  /** The pointer does nothing inside; the keyboard still does. */
  isDisabled?: boolean;
}

export const StyledAuthContainer = styled.div<{ $isDisabled: boolean }>`
  box-sizing: border-box;
  display: flex;
  flex: 1;
  flex-direction: column;
  min-width: 0;
  min-height: fit-content;
  padding: ${space.m}px;

  ${({ $isDisabled }) => $isDisabled && '&, & * { pointer-events: none; }'}
`;

const AuthContainer = ({ children, className, isDisabled = false }: AuthContainerProps) => (
  <StyledAuthContainer className={className} $isDisabled={isDisabled}>
    {children}
  </StyledAuthContainer>
);

export default AuthContainer;
