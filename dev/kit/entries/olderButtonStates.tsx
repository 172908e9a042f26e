/*
 * Draws the deprecated Button across its appearances and sizes, combined with icons, side text,
 * loader and disabled or active state. Two helpers turn one set of props into a row of buttons,
 * and the states are mostly calls to them. The checks compare the widths of some rows, so those
 * rows must keep the same label and sizes.
 */
import { Fragment, type ReactNode } from 'react';
import Button from '@/ui/deprecated/Button';
import type { ButtonAppearance } from '@/ui/deprecated/Button/styles';
import { IconPlay } from '@/ui/deprecated/Kestova/Icons/Icon/IconPlay';
import { IconWatch } from '@/ui/deprecated/Kestova/Icons/Icon/IconWatch';
import type { Entry } from '../Entry';

const APPEARANCES: ButtonAppearance[] = [
  'primary',
  'secondary',
  'secondary-dark',
  'tertiary',
  'ghost',
  'clear',
  'danger',
];
const SIZES = ['small', 'medium', 'large'] as const;

type ButtonProps = Parameters<typeof Button>[0];

/**
 * The props are spread last, so an appearance among them would override the one from the list in
 * all seven buttons.
 */
const inEachAppearance = (props: ButtonProps) =>
  APPEARANCES.map((appearance) => (
    <Button key={appearance} appearance={appearance} {...props}>
      Start
    </Button>
  ));

/**
 * The default label steps in for undefined but not for null, which is how the icon-alone state
 * gets buttons without words and has to name them by aria-label. An appearance in the props
 * applies to all three sizes.
 */
const inEachSize = (props: ButtonProps, label: ReactNode = 'Start timer') =>
  SIZES.map((size) => (
    <Button key={size} size={size} {...props}>
      {label}
    </Button>
  ));

const wide = { style: { width: 240 } };

/**
 * The checks find rows by these keys as visible captions, such as “done” or “iconRight, busy”, so
 * renaming one breaks them.
 */
export default {
  title: 'Button: sizes, icons, loader',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    'small, medium, large': inEachSize({}),
    off: inEachAppearance({ disabled: true }),
    active: inEachAppearance({ state: 'active' }),
    busy: inEachAppearance({ loader: true }),
    'busy, in each size': inEachSize({ loader: true }),
    'busy, wide': (
      <Fragment>
        <Button {...wide}>Sign in</Button>
        <Button {...wide} loader>
          Sign in
        </Button>
      </Fragment>
    ),
    done: inEachSize({ loader: { loaded: true } }),
    icon: inEachSize({ icon: IconPlay }),
    iconRight: inEachSize({ iconRight: IconWatch, appearance: 'tertiary' }),
    'iconRight, busy': inEachSize({ iconRight: IconWatch, appearance: 'tertiary', loader: true }),
    textRight: inEachSize({ textRight: '7:45 h', appearance: 'secondary' }),
    'icon alone': inEachSize({ icon: IconPlay, 'aria-label': 'Start' }, null),
    'as a label': (
      <Button as="label" appearance="ghost">
        Change photo
        <input type="file" style={{ position: 'absolute', width: 0, opacity: 0 }} />
      </Button>
    ),
  },
} satisfies Entry;
