import type { Checks } from '../Checks';
import { planInAHurry } from '../schedule/planInAHurry';

const { PLANNER_SEED = 1, PLANNER_STEPS = 12 } = process.env;

export default {
  'what a hurried planner lets go is there for everybody': (page) =>
    planInAHurry(page, Number(PLANNER_SEED), Number(PLANNER_STEPS)),
} satisfies Checks;
