import { settleChanges } from '@/common/lib/answers/settleChanges';
import { delay } from '@/common/lib/promise';
import { listenToMain } from '@/messenger/listenToMain';
import { APP_QUITTING, MESSAGES } from '@/messenger/messages';

/** Milliseconds until the last press has become a request: a start may first move the day to today. */
const LAST_PRESS = 700;

listenToMain(APP_QUITTING, async () => {
  const { api } = globalThis;
  api.send(MESSAGES.UNSAVED_WORK, 1);
  await delay(LAST_PRESS);
  await settleChanges();
  api.send(MESSAGES.UNSAVED_WORK, 0);
});
