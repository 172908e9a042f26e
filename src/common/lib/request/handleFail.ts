import { getField } from '@/libs/utils/records';
import { type FailureNotice, MODAL_MANAGER_SHOW } from './failureNotice';

type NoticeOptions = { title?: string; reloadLabel?: string; newModal?: boolean };

/** Asks for a notice with a reload choice. `action` is named when there is no message. */
export const handleFail = (
  action?: string | null,
  message?: string,
  { title, reloadLabel }: NoticeOptions = {},
): void => {
  const notice: FailureNotice = {
    type: MODAL_MANAGER_SHOW,
    modalType: 'errorModal',
    modalSettings: {
      error: {
        title: title || 'Error',
        message:
          message ?? `There was an error during ${action}, please refresh the page and try again.`,
      },
      props: {
        newModal: true,
        submitColor: 'green',
        submitLabel: reloadLabel || 'Reload',
        cancelColor: 'gray',
        cancelLabel: 'Close',
        textSize: 'big',
        onSubmit: () => window.location.reload(),
      },
    },
  };
  globalThis.reduxStoreDispatch?.(notice);
};

/** The value under the key when it is text, else the empty text. */
export const getErrorKey = (error: unknown, key: string): string => {
  const value = getField(error, key);
  return typeof value === 'string' ? value : '';
};

/** The message of a thrown value; empty for a value without one. */
export const getErrorMessage = (error: unknown): string => getErrorKey(error, 'message');
