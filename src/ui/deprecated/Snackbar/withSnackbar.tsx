/*
 * Wraps a component so that it receives three snackbar operations from the surrounding provider.
 */
import type { ComponentType, Ref } from 'react';
import type { SnackbarOperations } from './createSnackbarQueue';
import { useSnackbar } from './useSnackbar';

export type WithSnackbarProps = Omit<SnackbarOperations, 'updateSnackbar'>;

/** Gives a component the operations as properties; a reference reaches the component itself. */
export const withSnackbar = <Props extends WithSnackbarProps>(Wrapped: ComponentType<Props>) => {
  const WithSnackbar = (props: Omit<Props, keyof WithSnackbarProps> & { ref?: Ref<unknown> }) => {
    const { showSnackbar, closeSnackbar, showError } = useSnackbar();
    // Spread first, the caller's props can't replace the operations. The cast is needed because
    // TypeScript can't prove that the parts add up to Props.
    const wrappedProps = { ...props, showSnackbar, closeSnackbar, showError } as unknown as Props;
    return <Wrapped {...wrappedProps} />;
  };
  return WithSnackbar;
};
