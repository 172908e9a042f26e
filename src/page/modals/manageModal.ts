import type { AppThunk } from '@/common/state/appThunk';
import { noop } from '@/libs/utils/noop';

/** A larger dialog of the schedule, by its name and what it needs. */
export type ModalRequest = {
  visible: boolean;
  modalType: string;
  modalSettings: object;
  useLegacy?: boolean;
};

type ShowModal = (request: ModalRequest) => void;

/** The timer's window has none of these dialogs: there a request goes unanswered. */
let showModal: ShowModal = noop;

/** From now on `show` answers the requests, until the function given back is called. */
export const showModalsWith = (show: ShowModal): (() => void) => {
  showModal = show;
  return () => {
    if (showModal === show) showModal = noop;
  };
};

export const manageModal =
  (request: ModalRequest): AppThunk =>
  () =>
    showModal(request);
