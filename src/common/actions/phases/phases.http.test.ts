/*
 * Edits phases and milestones through one signed-in store and, after each edit, signs in anew to
 * compare that store's entities with what a new load brings. The edits run in sequence, as each
 * works on what the step before left behind.
 */
import { expect, test } from 'vitest';
import { serveCompany } from '../../store/testing/serveCompany';
import { signInToService } from '../../store/testing/signInToService';
import {
  createMilestone,
  ensureMilestonesLoaded,
  removeMilestone,
  updateMilestone,
} from '../milestones/milestones';
import { ensurePhaseLoaded, ensurePhasesLoaded } from './loadPhases';
import { createPhase, deletePhase, updatePhase } from './phases';

serveCompany();

const signIn = async () => {
  const store = await signInToService();
  await store.dispatch(ensurePhasesLoaded({ includeArchived: true }));
  await store.dispatch(ensureMilestonesLoaded());
  return store;
};

test('after each edit of a phase the store is what a fresh load gives', async () => {
  const { dispatch, getState } = await signIn();
  const stored = () => getState().phases.phases;
  const expectFresh = async () => {
    const fresh = (await signIn()).getState().phases.phases;
    // Keys are compared apart from the values, because toMatchObject alone would let the edited
    // store keep an entry that a new load lacks.
    expect(Object.keys(stored())).toEqual(Object.keys(fresh));
    expect(stored()).toMatchObject(fresh);
  };

  const dates = { start_date: '2026-03-02', end_date: '2026-03-06' };
  const { phase_id } = await dispatch(
    createPhase({ ...dates, project_id: 1, phase_name: 'Trial', active: true, people_ids: [4] }),
  );
  await expectFresh();

  const created = await dispatch(ensurePhaseLoaded(phase_id));
  if (!created) return expect.unreachable('the new phase is not stored');
  await dispatch(updatePhase({ ...created, budget_total: '1,500', non_billable: true }));
  // Built from the phase before the budget edit, so it still holds the old budget. That '1,500'
  // survives below shows that a resize writes the dates and not the whole phase.
  const resized = { ...created, end_date: '2026-03-13' };
  await dispatch(updatePhase(resized, { originalEntity: created, opts: { isResize: true } }));
  expect(stored()[phase_id]).toMatchObject({
    end_date: '2026-03-13',
    budget_total: '1,500',
    non_billable: true,
    people_ids: [4],
  });
  await expectFresh();

  await dispatch(deletePhase(phase_id));
  await expectFresh();
});

test('after each edit of a milestone the store is what a fresh load gives', async () => {
  const { dispatch, getState } = await signIn();
  const stored = () => getState().milestones.milestones;
  const expectFresh = async () => {
    const fresh = (await signIn()).getState().milestones.milestones;
    expect(Object.keys(stored())).toEqual(Object.keys(fresh));
    expect(stored()).toMatchObject(fresh);
  };

  await dispatch(createMilestone({ name: 'Beta', project_id: 1, date: '2026-03-02' }));
  await expectFresh();
  // Integer keys come in ascending order, so the last value is the milestone with the highest id,
  // taken to be the new one.
  const created = Object.values(stored()).at(-1) ?? expect.unreachable('no milestone');
  // The spread carries along the old date, 2026-03-02; the new start_date has to win over it.
  await dispatch(updateMilestone({ ...created, start_date: '2026-03-03' }));
  expect(stored()[created.milestone_id]?.date).toBe('2026-03-03');
  await expectFresh();
  await dispatch(removeMilestone(created));
  await expectFresh();
});
