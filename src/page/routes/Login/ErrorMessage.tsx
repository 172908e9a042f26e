import styled from 'styled-components';
import { Core } from '@/ui/deprecated/Kestova/Colors';
import { Label12 } from '@/ui/deprecated/Kestova/Typography';
import { WholeWords } from '../../components/WholeWords';

interface ErrorMessageProps {
  className?: string;
  message?: string;
}

export const StyledErrorMessage = styled.p`
  ${Label12.R400}
  margin: 0;
  color: ${Core.Text.Critical};
  overflow-wrap: anywhere;
`;

export const ErrorMessage = ({ className, message }: ErrorMessageProps) =>
  message ? (
    <StyledErrorMessage role="alert" className={className}>
      <WholeWords text={message} />
    </StyledErrorMessage>
  ) : null;
