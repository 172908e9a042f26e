import { type ComponentType, createElement, useCallback } from 'react';
import { type UseSelector, useDispatch, useSelector, useStore } from 'react-redux';
import type { Action } from 'redux';
import type { AppDispatch, AppThunk } from '../state/appThunk';
import type { ReduxState } from '../state/reduxState';
import type { AppStore } from './createReduxStore';

/** Takes the action functions of any store that holds the shared slices. */
type LooseDispatch = {
  <Result, State>(actionFunction: AppThunk<Result, State>): Result;
  <Record extends Action>(record: Record): Promise<Record>;
};

type LooseSelector = <Selected, State = ReduxState>(
  selector: (state: State) => Selected,
  isEqual?: (a: Selected, b: Selected) => boolean,
) => Selected;

export const useAppDispatchStrict = useDispatch as () => AppDispatch;
export const useAppSelectorStrict: UseSelector<ReduxState> = useSelector;
export const useAppStoreStrict = useStore as () => AppStore<ReduxState>;

/** @deprecated Use `useAppDispatchStrict`. */
export const useAppDispatch = useDispatch as () => LooseDispatch;
/** @deprecated Use `useAppSelectorStrict`. */
export const useAppSelector: LooseSelector = useSelector;
/** @deprecated Use `useAppStoreStrict`. */
export const useAppStore = useStore as <State = ReduxState>() => AppStore<State>;

/** What dispatching gives for an action function, and for a record. */
type Dispatched<Made> = Made extends (...args: never) => infer Result ? Result : Promise<Made>;

/** A function that dispatches what the action creator makes; the same one for the same creator. */
export const useAppDispatchDecorator = <Arguments extends unknown[], Made extends object>(
  actionCreator: (...args: Arguments) => Made,
) => {
  const dispatch: (made: never) => unknown = useAppDispatchStrict();
  return useCallback(
    (...args: Arguments) => dispatch(actionCreator(...args) as never) as Dispatched<Made>,
    [actionCreator, dispatch],
  );
};

/** For selectors that return stored records or memoised results. */
export const useAppSelectorWithParams = <Selected, Parameters extends unknown[]>(
  selector: (state: ReduxState, ...params: Parameters) => Selected,
  ...params: Parameters
): Selected => useAppSelectorStrict((state) => selector(state, ...params));

/** Renders the component with the page's store as its property `store`. */
export const provideStoreHoc =
  <Properties extends { store: AppStore<ReduxState> }>(Component: ComponentType<Properties>) =>
  (properties: Omit<Properties, 'store'>) => {
    const store = useAppStoreStrict();
    return createElement(Component, { ...properties, store } as Properties);
  };
