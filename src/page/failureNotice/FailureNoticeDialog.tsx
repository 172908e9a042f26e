import { useEffect, useRef } from 'react';
import { buttons, cancel, dialog, submit, text, title } from './failureNoticeDialog.css';
import { closeFailureNotice, useFailureNotice } from './shownNotice';

/** Tells of a failure that only a reload of the page can cure. */
export const FailureNoticeDialog = () => {
  const notice = useFailureNotice();
  const element = useRef<HTMLDialogElement>(null);

  useEffect(() => {
    if (notice) element.current?.showModal();
  }, [notice]);

  if (!notice) return null;
  const { error, props } = notice.modalSettings;
  return (
    <dialog
      ref={element}
      className={dialog}
      aria-labelledby="failure-title"
      aria-describedby="failure-text"
      onClose={closeFailureNotice}
    >
      <h2 id="failure-title" className={title}>
        {error.title}
      </h2>
      <p id="failure-text" className={text}>
        {error.message}
      </p>
      <div className={buttons}>
        {/* Taken away while open, the dialog would take the focus along. */}
        <button type="button" className={cancel} onClick={() => element.current?.close()}>
          {props.cancelLabel}
        </button>
        <button type="button" className={submit} onClick={props.onSubmit}>
          {props.submitLabel}
        </button>
      </div>
    </dialog>
  );
};
