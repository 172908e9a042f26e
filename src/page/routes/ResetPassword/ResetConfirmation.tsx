import styled from 'styled-components';
import { Button } from '@/ui/deprecated/Button/Button';
import CircleCheckOnBig from '@/ui/deprecated/Icons/icon-circlecheck-on-big';
import AuthContainer from '../../components/AuthContainer';
import PrimaryButton from '../../components/PrimaryButton';
import Text, { StyledText } from '../../components/Text';
import Title, { StyledTitle } from '../../components/Title';

const Wrapper = styled(AuthContainer)`
  > svg {
    flex: none;
    align-self: center;
    margin-top: 42px;
  }
  ${StyledTitle} {
    margin-top: 22px;
  }
  ${StyledText} {
    margin-top: 16px;
  }
  ${Button.Styled} {
    margin-top: 24px;
  }
`;

export const ResetConfirmation = ({ onBack }: { onBack: () => void }) => (
  <Wrapper>
    <CircleCheckOnBig />
    <Title>Sent to your email!</Title>
    <Text>Follow the instructions provided to reset your password, and try signing in again.</Text>
    <PrimaryButton onClick={onBack}>Back to sign in</PrimaryButton>
  </Wrapper>
);
