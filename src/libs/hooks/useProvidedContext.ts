import { type Context, useContext } from 'react';

/** The value of a context that holds null outside its provider. */
export const useProvidedContext = <Value>(context: Context<Value | null>): Value => {
  const value = useContext(context);
  if (value === null) throw new Error('context consumer must be used in a context provider');
  return value;
};
