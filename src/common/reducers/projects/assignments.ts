import {
  type CREATE_TASK_SUCCESS,
  type INSERT_TASK_SUCCESS,
  type REPLACE_TASK_SUCCESS,
  UPDATE_TASK,
  UPDATE_TASK_FAILURE,
  type UPDATE_TASK_SUCCESS,
} from '../../actions/tasks/actionTypes';
import { addMembers, addMembersOfEdit, type ChangeTeam, removeMembersOfEdit } from './teamList';

type Id = number | string;

/** What a scheduled task or a logged entry says of who works on what. */
export type Assignment = {
  project_id?: Id | null;
  phase_id?: Id | null;
  people_id?: Id | null;
  people_ids?: Id[];
};

export type TaskAssignedAction = {
  type:
    | typeof CREATE_TASK_SUCCESS
    | typeof INSERT_TASK_SUCCESS
    | typeof REPLACE_TASK_SUCCESS
    | typeof UPDATE_TASK
    | typeof UPDATE_TASK_SUCCESS
    | typeof UPDATE_TASK_FAILURE;
  item?: Assignment | Assignment[] | null;
  isLiveUpdate?: boolean;
};

export const getAssignedPeople = ({ people_id, people_ids = [] }: Assignment): Id[] =>
  people_id ? [...people_ids, people_id] : people_ids;

/** An edit shows before the service has accepted it. */
export const getTeamChange = ({ type, isLiveUpdate }: TaskAssignedAction): ChangeTeam => {
  if (type === UPDATE_TASK_FAILURE) return removeMembersOfEdit;
  return type === UPDATE_TASK && !isLiveUpdate ? addMembersOfEdit : addMembers;
};
