import type { KeyboardEvent } from 'react';
import { useForm } from 'react-hook-form';
import styled from 'styled-components';
import { Button } from '@/ui/deprecated/Button/Button';
import { adaptFormFieldError } from '@/ui/deprecated/Input/adaptFormFieldError';
import { InputField } from '@/ui/deprecated/Input/InputField';
import AuthContainer from '../../components/AuthContainer';
import PrimaryButton from '../../components/PrimaryButton';
import Text, { StyledText } from '../../components/Text';
import Title, { StyledTitle } from '../../components/Title';
import { findEmailFault } from '../Login/findSignInFault';
import { requestPasswordReset } from './requestPasswordReset';

interface ResetFormProps {
  onSent: () => void;
  onBack: () => void;
}

const { FieldWrapper } = InputField._styles;

const Wrapper = styled(AuthContainer)`
  ${StyledTitle} {
    margin-top: 32px;
  }
  ${StyledText},
  ${Button.Styled} {
    margin-top: 16px;
  }
  ${FieldWrapper} {
    flex-grow: 0;
    margin-top: 32px;
  }
  ${FieldWrapper} + ${Button.Styled} {
    margin-top: 24px;
  }
`;

export const ResetForm = ({ onSent, onBack }: ResetFormProps) => {
  const { register, handleSubmit, clearErrors, setError, formState } = useForm({
    defaultValues: { email: '' },
    reValidateMode: 'onSubmit',
  });
  const { errors, isSubmitting } = formState;
  const { ref, ...registration } = register('email', {
    validate: findEmailFault,
    onChange: () => clearErrors(),
  });

  const submit = handleSubmit(async ({ email }) => {
    try {
      await requestPasswordReset(email);
      onSent();
    } catch {
      setError('email', { message: 'Unable to reset password.' }, { shouldFocus: true });
    }
  });

  const handleKeyDown = (event: KeyboardEvent) => {
    const isMeant = event.key === 'Enter' && !event.nativeEvent.isComposing;
    if (isMeant && !isSubmitting) void submit();
  };

  return (
    <Wrapper isDisabled={isSubmitting}>
      <Title large>Password reset</Title>
      <Text>Enter your email address below and we’ll send you password reset instructions</Text>
      <InputField
        {...registration}
        inputRef={ref}
        autoFocus
        label="Email address"
        placeholder="Enter email address"
        errors={adaptFormFieldError(errors.email)}
        onKeyDown={handleKeyDown}
      />
      <PrimaryButton isLoading={isSubmitting} onClick={submit}>
        Send me reset instructions
      </PrimaryButton>
      <Button type="button" appearance="clear" size="large" onClick={onBack}>
        Back to sign in
      </Button>
    </Wrapper>
  );
};
