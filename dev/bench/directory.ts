/*
 * Measures how well the directory's selectors hold on to their results. The first entry counts
 * recomputations after a change of the timer warning, and the second changes one person and reads
 * the map of people, held against a plain copy of them all. The selectors are gathered from the
 * exports of three modules, so a new export is counted without being listed here.
 */
import type { PersonUpdatedAction } from '@/common/actions/people/actionRecords';
import { PEOPLE_UPDATED } from '@/common/actions/people/actionTypes';
import type { TimerAction } from '@/common/actions/timer/actionRecords';
import { TIMER_WARNING_HIDE, TIMER_WARNING_SHOW } from '@/common/actions/timer/actionTypes';
import * as peopleSelectors from '@/common/selectors/people';
import * as phaseSelectors from '@/common/selectors/phases';
import * as projectSelectors from '@/common/selectors/projects';
import type { ReduxState } from '@/common/state/reduxState';
import { largeStore } from './largeStore';
import type { Speed } from './speed';

type Selector = ((state: ReduxState) => unknown) & { recomputations: () => number };

/**
 * The modules may export other things too; what passes is a function with a recomputation counter
 * of its own, as Reselect makes them.
 */
const isSelector = (value: unknown): value is Selector =>
  typeof value === 'function' && 'recomputations' in value;

const selectors = [peopleSelectors, projectSelectors, phaseSelectors]
  .flatMap((module) => Object.values<unknown>(module))
  .filter(isSelector);

const readAll = () => {
  for (const select of selectors) select(largeStore.getState());
};

const countRecomputations = () =>
  selectors.reduce((sum, { recomputations }) => sum + recomputations(), 0);

export const directory: Speed[] = [
  {
    what: 'selectors of people, projects and phases that an unrelated change recomputes',
    atMost: 0,
    isFigure: true,
    act: (round) => {
      // Brings the selectors up to date first. Without this read, changes left by earlier acts
      // would be counted as if the dispatch below had caused them.
      readAll();
      const before = countRecomputations();
      // Hides on odd rounds and shows on even ones, so a round does not repeat the action of the
      // one before.
      largeStore.dispatch<TimerAction>(
        round % 2
          ? { type: TIMER_WARNING_HIDE }
          : { type: TIMER_WARNING_SHOW, warning: 'flag-long-running' },
      );
      readAll();
      return countRecomputations() - before;
    },
  },
  {
    what: 'a changed person, then all people by id',
    atMost: {
      what: 'a pass over the people',
      act: () =>
        Object.values(largeStore.getState().people.people).map((person) => ({ ...person })),
    },
    act: (round) => {
      // Ids run from 1 to 5,000: round 4,999 changes person 5,000 and round 5,000 starts again at
      // 1. The round in the name makes it differ from the one given on the last pass.
      const person = { people_id: (round % 5_000) + 1, name: `Name ${round}` };
      largeStore.dispatch<PersonUpdatedAction>({ type: PEOPLE_UPDATED, person });
      return peopleSelectors.getPeopleMap(largeStore.getState());
    },
  },
];
