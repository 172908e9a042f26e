import { getUser } from '@/common/selectors/currentUser/getUser';
import { useAppSelectorStrict } from '@/common/store';
import { t } from '@/libs/i18n/t';
import { REQUEST_QUIT, WINDOW_RELOAD } from '@/messenger/messages';
import { useMainMessenger } from '@/messenger/useMainMessenger';
import { Button } from '@/ui/deprecated/Button/Button';
import errorImage from '../assets/images/error.svg';
import { useAuth } from '../contexts/auth/AuthContext';
import { accountDataStorage } from '../contexts/auth/accountDataStorage';
import { buttons, illustration, panel, words } from './errorContent.css';
import Text from './Text';
import Title from './Title';

/** Covers the positioned box around it, else the whole window. */
export const ErrorContent = () => {
  const hasAccount = useAppSelectorStrict((state) => !!getUser(state).account_id);
  const auth = useAuth();
  const send = useMainMessenger();

  const signOut = async () => {
    if (auth) return auth.signOut();
    // Around the whole page there is no sign-in to end, so the next start finds none.
    await accountDataStorage.clear();
    send(WINDOW_RELOAD);
  };

  return (
    <section className={panel} role="alert">
      <img className={illustration} src={errorImage} alt="" />
      <div className={words}>
        <Title>{t('GO2fE0', 'We ran into a problem')}</Title>
        <Text>{t('NqL2nP', 'Something has gone wrong, please try reloading the app')}</Text>
      </div>
      <div className={buttons}>
        <Button size="large" onClick={() => send(WINDOW_RELOAD)}>
          {t('cN9w0B', 'Reload app')}
        </Button>
        {auth && hasAccount ? (
          <Button size="large" appearance="clear" onClick={() => send(REQUEST_QUIT)}>
            {t('sQoLn0', 'Quit')}
          </Button>
        ) : (
          <Button size="large" appearance="clear" onClick={signOut}>
            {t('fcWrnU', 'Sign out')}
          </Button>
        )}
      </div>
    </section>
  );
};
