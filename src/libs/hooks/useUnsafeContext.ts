import { type Context, useContext } from 'react';

/** The context's value, which may be missing. */
export const useUnsafeContext = <T>(context: Context<T>): T => useContext(context);
