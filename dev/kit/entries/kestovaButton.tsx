/*
 * Lays out the button's appearances, sizes, icon positions and disabled forms as fixed elements.
 * The link alone is wrapped in a router: its target needs one to resolve, and a MemoryRouter keeps
 * the location to itself, so following the link leaves the page's address as it was.
 */
import { MemoryRouter } from 'react-router';
import { Button } from '@/ui/deprecated/Kestova/Buttons/Button';
import { IconPlay } from '@/ui/deprecated/Kestova/Icons/Icon/IconPlay';
import type { Entry } from '../Entry';

/**
 * The button with an icon alone carries an aria-label, because it has no text to take its name
 * from.
 */
export default {
  title: 'Button',
  group: 'Design system',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    primary: <Button>Start timer</Button>,
    'primary, off': <Button disabled>Start timer</Button>,
    secondary: <Button appearance="secondary">Start timer</Button>,
    'secondary, off': (
      <Button appearance="secondary" disabled>
        Start timer
      </Button>
    ),
    danger: <Button appearance="danger">Delete</Button>,
    'danger, off': (
      <Button appearance="danger" disabled>
        Delete
      </Button>
    ),
    small: <Button size="small">Sign in</Button>,
    large: <Button size="large">Sign in</Button>,
    'icon before': <Button icon={IconPlay}>Start</Button>,
    'icon after': (
      <Button icon={IconPlay} trailingIcon>
        Start
      </Button>
    ),
    'icon alone': <Button icon={IconPlay} aria-label="Start" />,
    'at the right': (
      <Button alignment="right" style={{ width: 160 }}>
        Start
      </Button>
    ),
    'as a link': (
      <MemoryRouter>
        <Button to="/" appearance="secondary">
          Back to today
        </Button>
      </MemoryRouter>
    ),
  },
} satisfies Entry;
