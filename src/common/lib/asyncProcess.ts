export const ASYNC_PROCESS_RECEIVED = 'ASYNC_PROCESS_RECEIVED';

export type AsyncProcess = {
  processId: string;
  processType: string;
  [figure: string]: unknown;
};

/** Announces a finished background process to the page, as an event of the window. */
export const asyncProcessEvent = (process: AsyncProcess): void => {
  window.dispatchEvent(new CustomEvent(ASYNC_PROCESS_RECEIVED, { detail: process }));
};
