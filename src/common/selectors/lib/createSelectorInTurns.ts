import {
  type GetStateFromSelectors,
  type SelectorArray,
  type SelectorResultArray,
  weakMapMemoize,
} from 'reselect';
import { chunkArray } from '../../lib/chunkArray';

/** Long work; others can get their turn where it yields. */
export type Turns<Result> = Generator<undefined, Result>;

/** So many pass well within a millisecond. */
const ITEMS_PER_TURN = 1_000;

export function* inTurns<Item>(items: readonly Item[], act: (item: Item) => void): Turns<void> {
  for (const part of chunkArray(items, ITEMS_PER_TURN)) {
    part.forEach(act);
    yield;
  }
}

/** Each call does one turn, until there is a result. */
const startWork = <Result>(build: () => Turns<Result>) => {
  let end: IteratorResult<undefined, Result> | undefined;
  let turns: Turns<Result> | undefined;
  return () => {
    if (end) return end;
    const current = turns ?? build();
    // Work that fails begins anew.
    turns = undefined;
    const turn = current.next();
    if (turn.done) end = turn;
    else turns = current;
    return turn;
  };
};

/** As `createSelector`, for long work: `prepare` does it beforehand and in turns. */
export const createSelectorInTurns = <Selectors extends SelectorArray, Result>(
  inputs: [...Selectors],
  build: (...values: SelectorResultArray<Selectors>) => Turns<Result>,
) => {
  type State = GetStateFromSelectors<Selectors>;
  const getWork = weakMapMemoize((...values: SelectorResultArray<Selectors>) =>
    startWork(() => build(...values)),
  );
  const selectWork = (state: State) =>
    getWork(...(inputs.map((read) => read(state)) as SelectorResultArray<Selectors>));

  const select = (state: State): Result => {
    const work = selectWork(state);
    let turn = work();
    while (!turn.done) turn = work();
    return turn.value;
  };
  function* prepare(state: State): Turns<void> {
    const work = selectWork(state);
    while (!work().done) yield;
  }
  return Object.assign(select, { prepare });
};
