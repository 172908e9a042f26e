import { createServer } from 'node:net';
import { onTestFinished, vi } from 'vitest';

const PATIENCE = { timeout: 30_000 };
/** Below those that a system gives to connections. */
const PORT_OF_TURNS = 24813;

/** Google's redirect comes to one port, which a test run in another checkout may be using. */
export const awaitTurnAtRedirectPort = async () => {
  const turn = createServer();
  const take = () =>
    new Promise<void>((resolve, reject) => {
      turn.once('error', reject).listen(PORT_OF_TURNS, '127.0.0.1', resolve);
    });
  await vi.waitFor(take, PATIENCE);
  onTestFinished(() => {
    turn.close();
  });
};
