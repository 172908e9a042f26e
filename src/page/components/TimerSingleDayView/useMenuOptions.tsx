import { APP_HOSTNAMES } from '@/libs/constants/hostnames';
import { TavroDeploymentEnvironment } from '@/libs/types/environment';
import { ABOUT_WINDOW_SHOW, REQUEST_QUIT } from '@/messenger/messages';
import { useMainMessenger } from '@/messenger/useMainMessenger';
import { useAuth } from '@/page/contexts/auth/AuthContext';
import { useExernalNavigation } from '@/page/hooks/useExernalNavigation';
import Icons from '@/ui/deprecated/Icons';

export type MenuDialogs = {
  togglePreferences: (isOpen: boolean) => void;
  toggleCompanySelect: (isOpen: boolean) => void;
};

/** The same from every environment. */
const WEB_APP = APP_HOSTNAMES[TavroDeploymentEnvironment.Prod];

/** The entries of the program's menu. */
export const useMenuOptions = ({ togglePreferences, toggleCompanySelect }: MenuDialogs) => {
  const auth = useAuth();
  const openOutside = useExernalNavigation();
  const sendToShell = useMainMessenger();
  const hasSeveralTeams = Boolean(auth && auth.accounts.length > 1);

  const entries = [
    ...(globalThis.appPlatform === 'win32'
      ? []
      : [{ label: 'Preferences', onSelect: () => togglePreferences(true) }]),
    {
      label: 'Go to Tavro web',
      iconRight: <Icons.Share size={20} style={{ marginLeft: 4 }} />,
      onSelect: () => openOutside(WEB_APP),
    },
    ...(hasSeveralTeams
      ? [{ label: 'Switch teams', onSelect: () => toggleCompanySelect(true) }]
      : []),
    { label: 'About', onSelect: () => sendToShell(ABOUT_WINDOW_SHOW) },
    { label: 'Sign out', onSelect: () => auth?.signOut() },
    { label: 'Quit', onSelect: () => sendToShell(REQUEST_QUIT) },
  ];
  // Without values of their own, all would be marked as chosen.
  return entries.map((entry) => ({ ...entry, value: entry.label }));
};
