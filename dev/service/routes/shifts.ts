/*
 * Moves a project or a phase by a number of days, together with its milestones and those of its
 * tasks that aren't complete. The dates in the request only serve to work out that number, against
 * the stored row before it is replaced. All the rest then moves by the same number, so each span
 * keeps its length. Every moved row is stored and pushed as a change of its own.
 */
import { toDateText, toEpochDay } from '@/libs/dates/calendarDays';
import type { Milestone } from '@/libs/types/milestone';
import type { RawTask } from '@/libs/types/task';
import { TaskStatusEnum } from '@/libs/types/taskStatus';
import { getRow, putRow } from '../company/rows';
import { invalid } from '../http/call';
import type { SignedInCall, SignedInRoute } from '../session';
import { V3 } from './recordRoutes';
import { saveTask } from './tasks';

type Span = Partial<Record<'start_date' | 'end_date' | 'repeat_end_date', string | null>>;

const moveDay = (date: string, days: number) => toDateText(toEpochDay(date) + days);

/** By how many days the request moves the record. */
const daysOf = ({ body }: SignedInCall, { start_date, end_date }: Span): number => {
  const asked: Span = Object(body);
  // The start date decides when both are sent: from day 4 to day 10 gives 6, and an earlier day
  // gives a negative number.
  if (asked.start_date && start_date) return toEpochDay(asked.start_date) - toEpochDay(start_date);
  if (asked.end_date && end_date) return toEpochDay(asked.end_date) - toEpochDay(end_date);
  throw invalid('start_date', 'Only what has dates can be moved');
};

/**
 * Dates that are null or missing stay so, since spreading a falsy value adds nothing.
 */
const moveSpan = <Row extends Span>(row: Row, days: number): Row => ({
  ...row,
  ...(row.start_date && { start_date: moveDay(row.start_date, days) }),
  ...(row.end_date && { end_date: moveDay(row.end_date, days) }),
  ...(row.repeat_end_date && { repeat_end_date: moveDay(row.repeat_end_date, days) }),
});

type Owned = { project_id: number; phase_id?: number | null };

/** What isn't done moves along. */
const moveContent = (call: SignedInCall, isOwn: (row: Owned) => boolean, days: number) => {
  const { tasks, milestones } = call.company;
  const movesOn = (task: RawTask) =>
    isOwn(task as Owned) && task.status !== TaskStatusEnum.Complete;
  // Milestones aren't checked for a status, so all that belong to the project or phase move.
  const moveMilestone = (before: Milestone): Milestone => {
    const { date, end_date } = before;
    const after = putRow(milestones, 'milestone_id', {
      ...before,
      date: moveDay(date, days),
      end_date: end_date && moveDay(end_date, days),
    });
    call.pushChange({ entity: 'milestones', id: after.milestone_id, before, after });
    return after;
  };
  // Each list is filtered before its first row is saved, so replacing rows doesn't disturb the
  // walk through them.
  return {
    task: tasks.filter(movesOn).map((task) => saveTask(moveSpan(task, days), call, task)),
    milestone: milestones.filter(isOwn).map(moveMilestone),
  };
};

const shiftPhase = (call: SignedInCall) => {
  const { phases } = call.company;
  const before = getRow(phases, 'phase_id', call.params.id);
  const days = daysOf(call, before);
  const phase = putRow(phases, 'phase_id', moveSpan(before, days));
  call.pushChange({ entity: 'phase', id: phase.phase_id, before, after: phase });
  return { phase, ...moveContent(call, ({ phase_id }) => phase_id === phase.phase_id, days) };
};

const shiftProject = (call: SignedInCall) => {
  const { phases, projects } = call.company;
  const before = getRow(projects, 'project_id', call.params.id);
  const { project_id } = before;
  const days = daysOf(call, before);
  const project = putRow(projects, 'project_id', moveSpan(before, days));
  call.pushChange({ entity: 'project', id: project_id, before, after: project });
  // Phases move by the project's number of days, whatever their own dates are.
  for (const phase of phases.filter((each) => each.project_id === project_id)) {
    const after = putRow(phases, 'phase_id', moveSpan(phase, days));
    call.pushChange({ entity: 'phase', id: after.phase_id, before: phase, after });
  }
  // Rows are matched by project alone, which takes in those that also name a phase. Moving content
  // per phase as well would shift it twice.
  return moveContent(call, (row) => row.project_id === project_id, days);
};

/** A project or a phase moves to other days, with all that it holds. */
export const shiftRoutes: SignedInRoute[] = [
  { method: 'POST', path: `${V3}/phases/:id/shift`, answer: shiftPhase },
  { method: 'POST', path: `${V3}/projects/:id/shift`, answer: shiftProject },
];
