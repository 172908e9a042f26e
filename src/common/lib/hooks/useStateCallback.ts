/*
 * The setter leaves its follow-up in a ref, and the effect that runs after a changed state is
 * committed takes it out and calls it with that state.
 */
import { useCallback, useEffect, useRef, useState } from 'react';

/** A state whose setter takes a follow-up, called once the next change has been drawn. */
export const useStateCallback = <State>(initialState: State | (() => State)) => {
  const [state, setState] = useState(initialState);
  const drawnState = useRef(state);
  const pendingCallback = useRef<(state: State) => void>(undefined);

  const setStateWithCallback = useCallback((next: State, callback?: (state: State) => void) => {
    pendingCallback.current = callback;
    // Wrapped so that a state that is itself a function is stored, not run as an updater.
    setState(() => next);
  }, []);

  useEffect(() => {
    if (Object.is(drawnState.current, state)) return;
    drawnState.current = state;
    const callback = pendingCallback.current;
    pendingCallback.current = undefined;
    callback?.(state);
  }, [state]);

  return [state, setStateWithCallback] as const;
};
