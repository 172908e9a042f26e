import { createContext, useContext } from 'react';
import { t } from '@/libs/i18n/t';
import { Button } from '@/ui/deprecated/Button/Button';
import { useHasLasted } from '../../hooks/useHasLasted';
import { tryAgain, useIsConnectionLost } from '../../lib/connection';
import { useIsDayIncomplete } from '../../lib/missingLoads';
import { buttons, words } from '../errorContent.css';
import Text from '../Text';
import Title from '../Title';
import { bar, retry, screen } from './connectionNotice.css';
import { NoConnectionIcon } from './NoConnectionIcon';

const CrossedCloud = () => (
  <svg
    width="20"
    height="20"
    viewBox="0 0 24 24"
    fill="none"
    stroke="currentColor"
    strokeWidth="1.5"
    strokeLinecap="round"
    strokeLinejoin="round"
    aria-hidden="true"
  >
    <path d="M8.1 8.25a5.25 5.25 0 0 1 9.72 1.86 3.9 3.9 0 0 1 1.83 6.34M15.5 17.75H7.75a4 4 0 0 1-.9-7.9" />
    <path d="m4.75 4.75 14.5 14.5" />
  </svg>
);

/** Milliseconds. One call that fails may fail alone; by then it is known whether others do. */
const CERTAIN = 1000;

/** Whether the service has refused a part of the day, and not just lost a call. */
export const useIsPartRefused = () => useHasLasted(useIsDayIncomplete(), CERTAIN);

/** Whether somebody has waited for their day so long that they are told. */
export const LateStartContext = createContext(false);

/** In place of a day that isn't there yet. */
export const StartNotice = ({ isLost = false }) => {
  const isLate = useContext(LateStartContext);
  if (!isLost && !isLate) return null;
  return (
    <section className={screen}>
      <NoConnectionIcon />
      <div className={words} role="status">
        <Title>{isLost ? t('X2Tp/G', 'No connection') : t('xtN8W6', 'Still connecting…')}</Title>
        <Text>
          {isLost
            ? t('wrv4i6', 'Your day shows here as soon as you’re back online.')
            : t('UbZSRe', 'Your day shows here as soon as the service answers.')}
        </Text>
      </div>
      {isLost && (
        <div className={buttons}>
          <Button size="large" onClick={tryAgain}>
            {t('KDw4GX', 'Try again')}
          </Button>
        </div>
      )}
    </section>
  );
};

/** Over the day, which the service has refused a part of if it isn't out of reach. */
export const DayNotice = ({ isLost = false }) => (
  // Who types goes on typing.
  <div className={bar} role="status" onMouseDown={(event) => event.preventDefault()}>
    {isLost ? (
      <>
        <CrossedCloud />
        {t('4ijO/2', 'No connection. Trying again…')}
      </>
    ) : (
      <>
        {t('jJO5bx', 'Some of your day is missing')}
        <button type="button" className={retry} onClick={tryAgain}>
          {t('KDw4GX', 'Try again')}
        </button>
      </>
    )}
  </div>
);

export const ConnectionNotice = ({ hasDay }: { hasDay: boolean }) => {
  const isLost = useHasLasted(useIsConnectionLost(), CERTAIN);
  const isIncomplete = useIsPartRefused();
  if (!hasDay) return <StartNotice isLost={isLost} />;
  return isLost || isIncomplete ? <DayNotice isLost={isLost} /> : null;
};
