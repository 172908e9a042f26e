import { vi } from 'vitest';

/**
 * Milliseconds that a test waits for what is to come: the usual second is over before a busy machine
 * has got to it, and who waits for longer loses time only when it fails.
 */
export const PATIENCE = 10_000;

const { waitFor, waitUntil } = vi;

const withPatience = <Options extends object>(options: number | Options = PATIENCE) =>
  typeof options === 'number' ? options : { timeout: PATIENCE, ...options };

vi.waitFor = (callback, options) => waitFor(callback, withPatience(options));
vi.waitUntil = (callback, options) => waitUntil(callback, withPatience(options));
