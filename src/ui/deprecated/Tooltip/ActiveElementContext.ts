import { createContext, type RefObject } from 'react';

/** Holds the element that took focus last, anywhere in the window. */
export const ActiveElementContext = createContext<RefObject<EventTarget | null> | null>(null);
