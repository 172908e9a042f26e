/*
 * Turns the rights table and the conditions into one set of checks and adds three that first look
 * at their input. The two for people use the plain check when nobody is named, and otherwise pass
 * the people on with conditions to ignore. The one for entities picks the check by the id field
 * that it finds, and denies a record with none of them.
 */
import * as conditions from './conditions';
import { createSpecInterpreter } from './createSpecInterpreter';
import { rightsTable } from './rightsTable';
import type { RightsUser, RuleContext, RulePerson } from './types';

type People = readonly (RulePerson | null | undefined)[];

const checks = createSpecInterpreter(rightsTable, conditions);

/**
 * Counted as met, so a project manager passes whoever the people are, while a member still needs
 * `isOwnItem` and the access bit.
 */
const NO_PROJECT_KNOWN = ['isParentProjectOwner', 'onParentProjectTeam', 'parentProjectIsCommon'];
const NO_STATUS_KNOWN = ['statusIsTentative'];

/** What the user may create, update, view or delete. */
export const Rights = Object.assign(checks, {
  canCreateTaskForPeople(user: RightsUser, people?: People | null): boolean {
    if (!people?.length) return checks.canCreateTask(user);
    return checks.canCreateTask(user, { people, ignore: NO_PROJECT_KNOWN });
  },

  canCreateTimeoffForPeople(user: RightsUser, people?: People | null): boolean {
    if (!people?.length) return checks.canCreateTimeoff(user);
    return checks.canCreateTimeoff(user, { people, ignore: NO_STATUS_KNOWN });
  },

  /** Tells the kind by the id field; most records also carry the ids of what they belong to. */
  canUpdateEntity(
    user: RightsUser,
    context: RuleContext & Required<Pick<RuleContext, 'entity'>>,
  ): boolean {
    const entity = context.entity ?? {};
    if ('timeoff_id' in entity) return checks.canUpdateTimeoff(user, context);
    if ('logged_time_id' in entity) {
      return entity.isTaskReference
        ? checks.canCreateLoggedTime(user, context)
        : checks.canUpdateLoggedTime(user, context);
    }
    // Comes before `project_id`, so a task that names its project isn't judged as the project.
    if ('task_id' in entity) {
      if (context.people && !checks.canViewPeople(user, context)) return false;
      return checks.canUpdateTask(user, context);
    }
    if ('status_id' in entity) return checks.canUpdateStatus(user, context);
    if ('milestone_id' in entity) return checks.canUpdateMilestones(user, context);
    if ('phase_id' in entity) return checks.canUpdatePhase(user, context);
    if ('project_id' in entity) return checks.canUpdateProject(user, context);
    console.warn('Warning unhandled entity type', entity);
    return false;
  },
});
