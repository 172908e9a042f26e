import { createContext } from 'react';
import { CellStylesManager } from './CellStylesManager';

/** One manager for the page, so that all its boxes share their calculations. */
export const CellStylesManagerContext = createContext(new CellStylesManager());
