import type { Action } from 'redux';
import type { ReduxState } from './reduxState';

/** An asynchronous action: called at once with dispatch and the state getter. */
export type AppThunk<Result = void, State = ReduxState> = (
  dispatch: AppDispatch<State>,
  getState: () => State,
) => Result;

/** Gives an action function's own result, and a promise of the record for a record. */
export type AppDispatch<State = ReduxState> = {
  <Result>(actionFunction: AppThunk<Result, State>): Result;
  <Record extends Action>(record: Record): Promise<Record>;
};
