import { Globals } from '@react-spring/web';
import * as React from 'react';
import { createRoot } from 'react-dom/client';
import { initializeTestConfig } from '@/common/lib/request/testing/initializeTestConfig';
import { noop } from '@/libs/utils/noop';
import { KitProviders } from '@/ui/testing/KitProviders';
import { Kit } from './Kit';
import { loadEntries } from './loadEntries';

// Pictures and measurements are taken without motion.
Globals.assign({ skipAnimation: matchMedia('(prefers-reduced-motion: reduce)').matches });

// Else React keeps a stack trace of each element for its developer tools, a third of its work here.
Object.defineProperty(
  Reflect.get(React, '__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE') ?? {},
  'recentlyCreatedOwnerStacks',
  { get: () => Number.POSITIVE_INFINITY, set: noop },
);

initializeTestConfig();

const entries = await loadEntries();
const root = document.getElementById('root');
if (root) {
  createRoot(root).render(
    <KitProviders>
      <Kit entries={entries} />
    </KitProviders>,
  );
}
