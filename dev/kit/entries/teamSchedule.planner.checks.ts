/*
 * Makes one check per view, each running the same hurried planning with a seed and step count that
 * the environment can set.
 */
import type { Page } from 'playwright-core';
import type { Checks } from '../Checks';
import { planInAHurry, VIEWS } from '../schedule/planInAHurry';

const { PLANNER_SEED = 1, PLANNER_STEPS = 4 } = process.env;

export default Object.fromEntries(
  VIEWS.map((view) => [
    `what a hurried planner lets go is there for everybody: ${view}`,
    (page: Page) => planInAHurry(page, view, Number(PLANNER_SEED), Number(PLANNER_STEPS)),
  ]),
) satisfies Checks;
