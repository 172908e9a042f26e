import { getErrorMessageFromException } from '@/common/lib/getErrorMessageFromException';
import { getErrorMessage } from '@/common/lib/request/handleFail';
import { isWebPage } from '@/common/lib/request/isWebPage';
import { noop } from '@/libs/utils/noop';
import { getField } from '@/libs/utils/records';
import type { Confirm, ConfirmRequest } from '../DialogRequests';
import { type ErrorEntry, renderErrorMessage } from './renderErrorMessage';

const EARLY_LINKED_TASK = 'start_date, parent_task_id';

const isEntryList = (failure: unknown): failure is ErrorEntry[] => Array.isArray(failure);

const toEntries = (failure: unknown): ErrorEntry[] => {
  if (failure === undefined) return [];
  if (isEntryList(failure)) return failure;
  const message = getErrorMessage(failure);
  const isReadable = message && !isWebPage(message);
  return [{ message: isReadable ? message : getErrorMessageFromException(failure) }];
};

const isStartBeforeParent = (failure: unknown): boolean =>
  isEntryList(failure) &&
  failure.length === 1 &&
  getField(failure[0], EARLY_LINKED_TASK) !== undefined;

const isStale = ([entry, ...others]: ErrorEntry[]): boolean =>
  others.length === 0 && !entry?.field && Boolean(entry?.message?.includes('task_id'));

const isConnectionLost = ([entry]: ErrorEntry[]): boolean =>
  /failed to fetch/i.test(entry?.message ?? '');

/** Tells the user why an edit was taken back. Without a failure they know already. */
export const tellOfFailure = (
  confirm: Confirm,
  failure: unknown,
  onError = noop,
  tellOfLoss = noop,
): void => {
  const entries = toEntries(failure);
  const tell = (request: Omit<ConfirmRequest, 'hideCancel' | 'onCancel'>) =>
    confirm({ hideCancel: true, onConfirm: noop, onCancel: noop, ...request });

  const startsBeforeParent = isStartBeforeParent(failure);
  if (startsBeforeParent) {
    tell({
      title: 'Invalid linked tasks',
      message:
        "You're attempting to set a linked task start date before its parent's start date. These tasks have not been updated.",
    });
  }
  const isOutOfDate = isStale(entries);
  if (isOutOfDate) {
    tell({
      title: 'Your schedule might be out of date.',
      message: 'Please reload your browser to see the latest data.',
      confirmLabel: 'Reload',
      onConfirm: () => window.location.reload(),
    });
  }
  if (startsBeforeParent || isOutOfDate) return;
  if (entries.length === 0) return;
  if (isConnectionLost(entries)) {
    tellOfLoss();
    return;
  }
  tell({
    title: "We've got a problem",
    message: entries.map(renderErrorMessage),
    onConfirm: onError,
  });
};
