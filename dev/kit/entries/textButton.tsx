/*
 * Lays out the text button in each appearance, with icons, busy and done, and the settings button
 * beside it, as fixed examples without handlers.
 */
import { MemoryRouter } from 'react-router';
import { SettingsNavButton } from '@/ui/deprecated/Kestova/Buttons/SettingsNavButton';
import { TextButton } from '@/ui/deprecated/Kestova/Buttons/TextButton';
import { IconPlay } from '@/ui/deprecated/Kestova/Icons/Icon/IconPlay';
import type { Entry } from '../Entry';

/**
 * `as const` keeps the exact names as types, so each can be passed on as an `appearance`.
 */
const APPEARANCES = ['zorl-underline', 'mirl-underline', 'zorl-fill', 'mirl-fill'] as const;

/**
 * Each appearance becomes a state named after it, holding an enabled and a disabled button; these
 * stand in arrays and so need keys. The settings button with a `to` gets a `MemoryRouter`, which
 * keeps its location in memory and leaves the browser's address alone.
 */
export default {
  title: 'Text button, settings entry',
  group: 'Design system',
  isAlwaysLight: true,
  isPressable: true,
  states: {
    ...Object.fromEntries(
      APPEARANCES.map((appearance) => [
        appearance,
        [
          <TextButton key="on" appearance={appearance}>
            Add task
          </TextButton>,
          <TextButton key="off" appearance={appearance} disabled>
            Off
          </TextButton>,
        ],
      ]),
    ),
    'with icons': (
      <TextButton icon={IconPlay} iconRight={IconPlay} textRight="2">
        Add task
      </TextButton>
    ),
    'busy, done': [
      <TextButton key="busy" loader>
        Save
      </TextButton>,
      <TextButton key="done" loader={{ loaded: true }}>
        Save
      </TextButton>,
    ],
    'settings entry': <SettingsNavButton icon={IconPlay}>Time tracking</SettingsNavButton>,
    'settings entry, active': (
      <MemoryRouter>
        <SettingsNavButton icon={IconPlay} to="/" active>
          Time tracking
        </SettingsNavButton>
      </MemoryRouter>
    ),
  },
} satisfies Entry;
