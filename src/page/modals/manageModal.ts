import type { AppThunk } from '@/common/state/appThunk';

/** A larger dialog of the schedule, by its name and what it needs. */
export type ModalRequest = {
  visible: boolean;
  modalType: string;
  modalSettings: object;
  useLegacy?: boolean;
};

/** This window has none of these dialogs: the request goes unanswered. */
export const manageModal =
  (_request: ModalRequest): AppThunk =>
  () => {};
