/*
 * Shows the snackbar in its looks and in use. The still states draw the bare component with fixed
 * options, while the last one goes through the provider, whose hook gives the buttons their
 * functions to show and close messages.
 */
import type { CSSProperties } from 'react';
import { MemoryRouter } from 'react-router';
import { Button } from '@/ui/deprecated/Button/Button';
import IconLock from '@/ui/deprecated/Kestova/Icons/Icon/IconLock';
import IconWarningTriangle from '@/ui/deprecated/Kestova/Icons/Icon/IconWarningTriangle';
import { SnackbarProvider, useSnackbar } from '@/ui/deprecated/Snackbar';
import { Snackbar } from '@/ui/deprecated/Snackbar/Snackbar';
import type { SnackbarOptions } from '@/ui/deprecated/Snackbar/SnackbarOptions';
import type { Entry } from '../Entry';

/**
 * Takes the bar out of its usual place at the window's edge, so that several can stand among the
 * other states.
 */
const still: CSSProperties = { position: 'relative', left: 0, bottom: 0 };

/**
 * The options are spread last, so a state may replace any of the defaults set before them. The
 * message is taken out first to give it a default of its own, which the warning and the success
 * rely on.
 */
const Still = ({ message = 'Task moved', ...options }: SnackbarOptions & { message?: string }) => (
  <Snackbar
    id="still"
    index={0}
    persist
    style={still}
    message={message}
    onClose={() => {}}
    {...options}
  />
);

/**
 * Must be rendered inside the provider. "Load" and "Loaded" work as a pair through the id "work":
 * the first shows a message under it, and the second closes that same message. A change to one id
 * needs the same change to the other.
 */
const Shower = () => {
  const { showSnackbar, closeSnackbar, showError } = useSnackbar();
  return (
    <>
      <Button
        appearance="secondary"
        onClick={() => showSnackbar('Starting task from Tue 04 Jun', { showClose: true })}
      >
        Notice
      </Button>
      <Button
        appearance="secondary"
        onClick={() =>
          showError('The photo could not be saved because the connection was lost on the way')
        }
      >
        Error
      </Button>
      <Button
        appearance="secondary"
        onClick={() => showSnackbar('Loading', { id: 'work', loader: true, persist: true })}
      >
        Load
      </Button>
      <Button appearance="secondary" onClick={() => closeSnackbar('work')}>
        Loaded
      </Button>
    </>
  );
};

/**
 * The state with a route brings its own router for the link.
 */
export default {
  title: 'Snackbar',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    plain: <Still />,
    'close button': <Still showClose message="Starting task from Tue 04 Jun" />,
    loader: <Still loader message="Loading" />,
    'icon, action': <Still iconLeft={IconLock} linkText="Undo" message="This day is locked" />,
    error: <Still className="error" iconLeft={IconWarningTriangle} showClose message="Not saved" />,
    'warning, success': (
      <>
        <Still className="warning" />
        <Still className="success" />
      </>
    ),
    'info, with a route': (
      <MemoryRouter>
        <Still className="info" linkText="Show" linkTo="/day" />
      </MemoryRouter>
    ),
    'in use': (
      <SnackbarProvider>
        <Shower />
      </SnackbarProvider>
    ),
  },
} satisfies Entry;
