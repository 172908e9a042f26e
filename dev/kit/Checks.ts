import type { Page } from 'playwright-core';

/**
 * What `entries/button.checks.ts` exports by default: what only a real browser can tell of
 * `entries/button.tsx`. Each gets a page of its own, on which that entry stands alone.
 */
export type Checks = Record<string, (page: Page) => Promise<void>>;
