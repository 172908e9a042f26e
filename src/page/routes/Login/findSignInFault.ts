import { t } from '@/libs/i18n/t';
import { validateEmailV2 } from '@/libs/utils/validate';

type Typed = { email: string; password: string };
type Fault = { field: keyof Typed; message: string };

export const findEmailFault = (email: string): string | undefined => {
  if (!email.trim()) return t('FEgxku', 'Please fill in your email address.');
  if (!validateEmailV2(email)) return t('Wq6Wcm', 'Please enter a valid email address.');
};

/** What has to be mended first before the form can be sent. */
export const findSignInFault = ({ email, password }: Typed): Fault | undefined => {
  const emailFault = findEmailFault(email);
  if (emailFault) return { field: 'email', message: emailFault };
  if (!password.trim()) {
    return { field: 'password', message: t('2ua0DF', 'Please fill in your password.') };
  }
};
