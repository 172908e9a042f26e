import { useEffect, useRef } from 'react';
import { selectCompanyHostName } from '@/common/selectors/companyPrefs';
import { config } from '@/libs/config/config';
import { sharedSettings } from '@/libs/environment/sharedSettings';
import { t } from '@/libs/i18n/t';
import { useTimerAppSelectorStrict } from '../../store/storeAccess';
import { useConfirmModal } from '../ConfirmModalProvider';

const HOST_LABEL = /^[a-z\d]([a-z\d-]{0,61}[a-z\d])?$/i;

/** On the company's own part of the web app, if one of its names can stand in an address. */
export const getProjectsAddress = (webApp: string, names: (string | undefined)[]): string => {
  const label = names.find((name) => name && HOST_LABEL.test(name));
  return `${label ? `https://${label}.${sharedSettings.serviceDomain}` : webApp}/projects`;
};

type Prompt = { isDayLoaded: boolean; hasProjects: boolean };

/** Tells once whoever has no project to log time on where to make one. */
export const useEmptyProjectsPrompt = ({ isDayLoaded, hasProjects }: Prompt) => {
  const { showInTurn } = useConfirmModal();
  const isShown = useRef(false);
  const hostname = useTimerAppSelectorStrict(selectCompanyHostName);
  const companyName = useTimerAppSelectorStrict(({ currentUser }) => currentUser.company_name);
  const areProjectsKnown = useTimerAppSelectorStrict(
    ({ projects: { loadState } }) => loadState !== 'LOADING' && loadState !== 'LOAD_FAILED',
  );
  const isIntroduced = useTimerAppSelectorStrict(({ onboarding }) => onboarding.completed);

  const isDue = isDayLoaded && areProjectsKnown && !hasProjects && isIntroduced;
  useEffect(() => {
    if (!isDue || isShown.current) return;
    isShown.current = true;
    void showInTurn({
      title: t('6l1oJ/', 'No active projects'),
      message: t(
        'Aa2Hj3',
        "You don't have any active projects. Visit Tavro on the web to create one.",
      ),
      submitLabel: t('JMYFVn', 'Visit Tavro'),
      submitLink: getProjectsAddress(config.api.hostname, [hostname, companyName]),
      isSubmitLinkExternal: true,
      isByButtons: true,
    });
  }, [isDue, showInTurn, hostname, companyName]);
};
