/*
 * Shows the basic parts of the sign-in screens: titles, texts, links, buttons and the two
 * stopwatch icons. The states are plain elements without any state of their own, and those that
 * hold several variants are arrays, whose elements need keys.
 */
import { Link, MemoryRouter } from 'react-router';
import iconStopwatchDark from '@/page/assets/images/icon-stopwatch-dark.svg';
import iconStopwatchLight from '@/page/assets/images/icon-stopwatch-light.svg';
import PrimaryButton from '@/page/components/PrimaryButton';
import Text from '@/page/components/Text';
import TextLink from '@/page/components/TextLink';
import Title from '@/page/components/Title';
import { colors } from '@/page/theme';
import type { Entry } from '../Entry';

/**
 * Long enough to wrap within the 288 pixels its states allow, so the difference between centred
 * and left-aligned lines can be seen.
 */
const LONG_TEXT =
  'Follow the instructions provided to reset your password, and try signing in again.';

/**
 * Puts an icon on a background that the caller chooses, so each version can be judged against a
 * fitting colour.
 */
const Stopwatch = ({ src, background }: { src: string; background: string }) => (
  <span style={{ padding: 8, borderRadius: 4, background }}>
    <img src={src} alt="" width="14" height="14" />
  </span>
);

/**
 * Link from React Router throws outside a router. The memory router satisfies it and leaves the
 * address of the page alone.
 */
export default {
  title: 'Titles, texts, links, buttons',
  group: 'Screens',
  isAlwaysLight: true,
  states: {
    'title, large': <Title large>Sign in</Title>,
    title: <Title>Sent to your email!</Title>,
    text: (
      <div style={{ width: 288 }}>
        <Text>{LONG_TEXT}</Text>
      </div>
    ),
    'text at the left': (
      <div style={{ width: 288 }}>
        <Text centered={false}>{LONG_TEXT}</Text>
      </div>
    ),
    links: [
      <TextLink key="action">Sign out</TextLink>,
      <MemoryRouter key="screen">
        <TextLink as={Link} to="/reset-password">
          Reset
        </TextLink>
      </MemoryRouter>,
    ],
    button: [
      <PrimaryButton key="on">Sign in</PrimaryButton>,
      <PrimaryButton key="busy" isLoading>
        Sign in
      </PrimaryButton>,
    ],
    stopwatches: [
      <Stopwatch key="dark" src={iconStopwatchDark} background="#B7D9F8" />,
      <Stopwatch key="light" src={iconStopwatchLight} background={colors.blue} />,
    ],
  },
} satisfies Entry;
