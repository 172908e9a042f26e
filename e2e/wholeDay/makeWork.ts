/*
 * Adds to the company by pushing onto its lists directly, without a call to the service, and gives
 * back the ids and names by which the steps find the work again. The first project and the first
 * task name serve as patterns, and their ids and names are overwritten in the copies.
 */
import type { Calendar } from '../../dev/service/company/calendar';
import type { Company } from '../../dev/service/company/company';
import { makeEntry } from '../../dev/service/company/loggedTime';
import { makeProjects, phase } from '../../dev/service/company/projects';
import { task } from '../../dev/service/company/schedule';

export const SAMS_ID = 4;

/**
 * Work that one situation has for itself, all under one id: a project of Sam's with its client and
 * phase, a task of today's, and half an hour that is logged already.
 */
export const makeWork = (company: Company, days: Calendar, situation: string, id: number) => {
  const { today } = days;
  const names = { project: `${situation}: project`, task: `${situation}: task` };
  const people_ids = [SAMS_ID];
  const ids = { project_id: id, phase_id: id, task_meta_id: id };
  const [project] = makeProjects(days);
  const [taskName] = company.taskMetas;
  const { loggedTimes, timers } = makeEntry({
    logged_time_id: `work${id}`,
    people_id: SAMS_ID,
    date: today,
    taskName: 0,
    spans: [[days.at(today, '13:00:00'), days.at(today, '13:30:00')]],
  });
  // Checked ahead of the first push, so that a failure leaves no half-made work behind.
  if (!project || !taskName) throw new Error('The company has no work to copy');

  company.clients.push({ client_id: id, name: `${situation}: client` });
  company.projects.push({
    ...project,
    project_id: id,
    client_id: id,
    name: names.project,
    people_ids,
  });
  company.phases.push(phase(id, id, `${situation}: phase`, [today, today], { people_ids }));
  company.taskMetas.push({ ...taskName, ...ids, task_name: names.task });
  company.tasks.push({ ...task(id, 0, people_ids, [today, today], 1), ...ids, name: names.task });
  // Spreading `ids` last ties the entry to this work.
  company.loggedTimes.push(
    ...loggedTimes.map((entry) => ({ ...entry, ...ids, task_name: names.task })),
  );
  company.timers.push(...timers);
  // For 5001, project, phase, task name and task all have that id, and the entry has `work5001`.
  return { ...ids, task_id: id, logged_time_id: `work${id}`, names };
};

export type Work = ReturnType<typeof makeWork>;
