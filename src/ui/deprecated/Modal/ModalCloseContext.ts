import { createContext } from 'react';

/** Closes the dialog around its reader; does nothing outside of one. */
export const ModalCloseContext = createContext<() => void>(() => {});
