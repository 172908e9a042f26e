/*
 * Serves phases as a filtered lean list, singly with the team expanded, and through the usual
 * record endpoints. A save lays the request over the stored phase and works out the new team from
 * the current one. What it changes in status or billing is then handed on to the phase's tasks,
 * and a deletion clears the rows that belong to the phase.
 */
import type { RawPhase } from '@/libs/types/phase';
import { ProjectStatus } from '@/libs/types/project';
import type { TeamChange, TeamMember } from '@/libs/types/teamMember';
import { getRow, isAsked } from '../company/rows';
import { invalid } from '../http/call';
import type { SignedInCall, SignedInRoute } from '../session';
import { removeDependents } from './dependents';
import { handOn, readStatus } from './inheritance';
import { leanRow } from './leanRows';
import { getOwner } from './owner';
import { recordRoutes, V3 } from './recordRoutes';
import { changeTeam, teamOf } from './team';

type PhaseRequest = Omit<Partial<RawPhase>, 'phase_team'> & {
  phase_team?: TeamChange | TeamMember[] | null;
};

/**
 * Makes a new object for the reply, so the stored phase keeps its team as saved.
 */
const expanded = (phase: RawPhase): RawPhase => ({
  ...phase,
  phase_team: teamOf(phase, phase.phase_team),
});

const save = (body: unknown, call: SignedInCall, before?: RawPhase): RawPhase => {
  // The team is held apart because it may be a change rather than a list, and must not be spread
  // into the stored record.
  const { phase_team, ...fields }: PhaseRequest = Object(body);
  const { start_date, end_date, ...rest } = { ...before, ...fields };
  const { project_id } = getOwner(call, rest.project_id, 'A phase');
  if (!start_date || !end_date) throw invalid('start_date', 'A phase needs its dates');
  // A change applies to the team as it stands; a new phase starts from an empty one.
  const { team, people_ids } = changeTeam(
    before ? teamOf(before, before.phase_team) : [],
    phase_team,
  );
  // Later spreads win: defaults, stored phase, request, then the status pair. The pair has to
  // follow the request, so that one sending only `tentative: 1` also gets the matching status.
  return {
    active: 1,
    status: ProjectStatus.Confirmed,
    ...before,
    ...fields,
    ...readStatus(fields),
    project_id,
    start_date,
    end_date,
    phase_id: before?.phase_id ?? call.newId(),
    phase_team: team,
    people_ids,
  };
};

export const phaseRoutes: SignedInRoute[] = [
  {
    method: 'GET',
    path: `${V3}/phases/all`,
    // With `archived=1` only inactive phases remain and with `active=1` only active ones. With
    // neither, both kinds are listed; with both, none.
    answer: ({ company, query }) =>
      company.phases
        .filter(({ active }) => query.get('archived') !== '1' || !active)
        .filter(({ active }) => query.get('active') !== '1' || active)
        .filter(({ project_id }) => isAsked(query, 'project_id', project_id))
        .map((phase) => leanRow(phase, 'color', 'tentative', 'non_billable', 'phase_team')),
  },
  {
    method: 'GET',
    path: `${V3}/phases/:id`,
    answer: ({ company, params }) => expanded(getRow(company.phases, 'phase_id', params.id)),
  },
  ...recordRoutes({
    path: 'phases',
    id: 'phase_id',
    entity: 'phase',
    rows: ({ phases }) => phases,
    save,
    // Both states are passed because only fields that differ between them are handed on to the
    // tasks.
    changed: (before, after, call) => handOn(call, 'phase_id', after.phase_id, before, after),
    removed: ({ phase_id }, call) => removeDependents(call, 'phase_id', phase_id),
  }),
];
