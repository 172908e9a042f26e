/**
 * Prints through the document's own command, and through `window.print` when that throws or
 * returns false.
 */
const runPrintCommand = () => {
  try {
    return document.execCommand('print');
  } catch {
    return false;
  }
};

export const print = (): void => {
  if (!runPrintCommand()) window.print();
};
