export const MODAL_MANAGER_SHOW = 'modalManager_SHOW';

/** Asks for a dialog that tells of a failure which only a reload of the page can cure. */
export type FailureNotice = {
  type: typeof MODAL_MANAGER_SHOW;
  modalType: 'errorModal';
  modalSettings: {
    error: { title: string; message: string };
    props: {
      newModal: true;
      submitColor: 'green';
      submitLabel: string;
      cancelColor: 'gray';
      cancelLabel: string;
      textSize: 'big';
      onSubmit: () => void;
    };
  };
};
