import { expect, it, vi } from 'vitest';
import { promiseWithResolvers } from '@/libs/utils/promiseWithResolvers';
import { startShell } from '../testing/startShell';

it('holds a quit back until the sign-in is saved, but only once', async () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { app, safeStorage, send } = await startShell();
  const encrypted = promiseWithResolvers<Buffer<ArrayBuffer>>();
  safeStorage.encryptStringAsync.mockReturnValue(encrypted.promise);
  const isHeldBack = () => {
    const event = { preventDefault: vi.fn() };
    app.emit('will-quit', event);
    return event.preventDefault.mock.calls.length > 0;
  };

  send('replace:stored-sign-in', '{}');
  expect(isHeldBack()).toBe(true);
  expect(isHeldBack()).toBe(false);
  expect(app.quit).not.toHaveBeenCalled();

  encrypted.resolve(Buffer.from('x'));
  await vi.waitFor(() => expect(app.quit).toHaveBeenCalledOnce());
});
