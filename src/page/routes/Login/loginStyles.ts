import styled from 'styled-components';
import { Button } from '@/ui/deprecated/Button/Button';
import { InputField } from '@/ui/deprecated/Input/InputField';
import { Core, ZEP } from '@/ui/deprecated/Kestova/Colors';
import { Label12 } from '@/ui/deprecated/Kestova/Typography';
import AuthContainer from '../../components/AuthContainer';
import { StyledTitle } from '../../components/Title';
import { StyledErrorMessage } from './ErrorMessage';

const { FieldWrapper } = InputField._styles;
const { High, Medium } = ZEP.Lt.Emphasis;

export const Aside = styled.p`
  ${Label12.R400}
  margin: 16px 0 0;
  color: ${Medium};
  text-align: center;
`;

export const GoogleButton = styled(Button)`
  /* As strong as the kit's own rule for the pointer. */
  && {
    --button-line: inset 0 0 0 1px ${Core.Stroke.Tertiary};
    gap: 12px;
    margin-top: 40px;
    color: ${High};
  }
`;

export const LoginContainer = styled(AuthContainer)`
  ${StyledTitle} {
    margin-top: 32px;
  }
  ${StyledErrorMessage} {
    margin-top: 16px;
    text-align: center;
    text-wrap: balance;
  }
  ${FieldWrapper} {
    flex: none;
    margin-top: 24px;
  }
  ${StyledTitle} + ${FieldWrapper} {
    margin-top: 32px;
  }
  ${FieldWrapper} + ${Button.Styled} {
    margin-top: 24px;
  }
`;
