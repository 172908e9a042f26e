import { t } from '@/libs/i18n/t';
import { isolateName } from '@/libs/utils/strings';

/** What to say in place of the sign-in that a company demands, which has no screen here. */
export const getSignInDemand = (required: 'google' | 'saml', name?: string): string => {
  const company = name && isolateName(name);
  return required === 'google'
    ? t('e7i0wV', '{company} needs you to sign in with Google.', { company })
    : t('vcSJGy', '{company} needs single sign-on. Please use Tavro on the web.', { company });
};
