/** The topmost: its keys and its focus are nobody else's. */
export const getOpenDialog = () =>
  [...document.querySelectorAll('dialog[open], [aria-modal]:not([inert], [inert] *)')].at(-1);
