import { useEffect, useState } from 'react';
import { t } from '@/libs/i18n/t';
import { logEvent } from '@/libs/web/analytics/analytics';
import { TRAY_TIME_TOGGLE } from '@/messenger/messages';
import { useMainMessenger } from '@/messenger/useMainMessenger';
import { PillToggle } from '@/ui/deprecated/Kestova/Toggles/PillToggle';
import { setAppPrefs } from '../actions/app/appPrefs';
import { useTimerAppDispatchStrict, useTimerAppSelectorStrict } from '../store/storeAccess';
import { panel, sectionLabel, setting, title } from './preferencesContent.css';

interface PreferencesContentProps {
  onHide?: () => void;
}

export const PreferencesContent = (_: PreferencesContentProps) => {
  const send = useMainMessenger();
  const dispatch = useTimerAppDispatchStrict();
  const { showTrayTime } = useTimerAppSelectorStrict(({ app }) => app.appPrefs);
  const isOn = !!showTrayTime;

  // The switch reads its position only when it is made: a change from elsewhere makes a new one.
  const [toggle, setToggle] = useState({ isOn, key: 0 });
  if (toggle.isOn !== isOn) setToggle({ isOn, key: toggle.key + 1 });

  // The shell learns the stored preference without the panel being opened.
  useEffect(() => send(TRAY_TIME_TOGGLE, showTrayTime ? 1 : 0), [send, showTrayTime]);

  const change = (value: 0 | 1) => {
    setToggle({ ...toggle, isOn: value === 1 });
    logEvent('TIMER_IN_MENUBAR_TOGGLED', { value });
    send(TRAY_TIME_TOGGLE, value);
    void dispatch(setAppPrefs({ showTrayTime: value }));
  };

  return (
    <section className={panel}>
      <h2 className={title}>{t('Q6hhn8', 'Preferences')}</h2>
      <p className={sectionLabel}>{t('lLeEP7', 'Display settings')}</p>
      {/* biome-ignore lint/a11y/noLabelWithoutControl: the switch is the control */}
      <label className={setting}>
        {t('jbynv2', 'Display time in menu bar')}
        <PillToggle
          key={toggle.key}
          checked={toggle.isOn}
          values={[0, 1] as const}
          onChange={change}
        />
      </label>
    </section>
  );
};
