import { expect, it, vi } from 'vitest';
import { startShell } from '../testing/startShell';

it('holds a quit back until the sign-in is saved, but only once', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { app, safeStorage, send } = await startShell();
  let finishEncrypting = () => {};
  safeStorage.encryptStringAsync.mockReturnValue(
    new Promise((resolve) => {
      finishEncrypting = () => resolve(Buffer.from('x'));
    }),
  );
  const isHeldBack = () => {
    const event = { preventDefault: vi.fn() };
    app.emit('will-quit', event);
    return event.preventDefault.mock.calls.length > 0;
  };

  send('replace:stored-sign-in', '{}');
  expect(isHeldBack()).toBe(true);
  expect(isHeldBack()).toBe(false);
  expect(app.quit).not.toHaveBeenCalled();

  finishEncrypting();
  await vi.waitFor(() => expect(app.quit).toHaveBeenCalledOnce());
});
