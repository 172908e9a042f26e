import { type Context, useContext } from 'react';

/** The context's value, for contexts that hold null until their provider is there. */
export const useSafeContext = <T>(context: Context<T | null>, contextName = 'unknown'): T => {
  const value = useContext(context);
  if (value === null) {
    throw new Error(
      [
        `Attempted to access a context, "${contextName}", that has not been fully initialized — this should not happen.`,
        'Check that the context providers are applied in the provider tree, above this component.',
        'In a test, wrap the component in the provider or give the context a value.',
      ].join('\n'),
    );
  }
  return value;
};
