/*
 * Shows a sheet with the preferences in it and one that a button opens. In the second, a single
 * flag controls the sheet: the button sets it and the sheet's close callback clears it.
 */
import { useState } from 'react';
import { PreferencesContent } from '@/page/components/PreferencesContent';
import { BaseModal } from '@/page/modals/BaseModal';
import type { Entry } from '../Entry';
import { SignedInFrame } from '../SignedInFrame';

/**
 * Thirty lines of 32 pixels make 960, and the padding adds 96, which gives the sheet something to
 * scroll in a window of usual height.
 */
const Opener = () => {
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <button type="button" style={{ margin: 'auto' }} onClick={() => setIsOpen(true)}>
        Open
      </button>
      <BaseModal open={isOpen} label="Lines" onClickClose={() => setIsOpen(false)}>
        <ol style={{ padding: 48, lineHeight: '32px' }}>
          {Array.from({ length: 30 }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: they never change
            <li key={index}>A line</li>
          ))}
        </ol>
      </BaseModal>
    </>
  );
};

export default {
  title: 'Sheets',
  group: 'Screens',
  isAlwaysLight: true,
  states: {
    preferences: (
      <SignedInFrame state={{ app: { appPrefs: { showTrayTime: 1 }, loaded: true } }}>
        <PreferencesContent />
      </SignedInFrame>
    ),
    'in use': (
      <SignedInFrame>
        <Opener />
      </SignedInFrame>
    ),
  },
} satisfies Entry;
