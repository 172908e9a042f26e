import type { LoggedTime } from '@/libs/types/loggedTime';
import type { Person } from '@/libs/types/person';
import type { Project } from '@/libs/types/project';
import type { Task } from '@/libs/types/task';
import type { Timeoff } from '@/libs/types/timeoff';
import type { FilterContext } from './core/types';
import type { FilterToken } from './types';

type Filter<Entity, Id> = (
  context: FilterContext,
  entities: readonly Entity[],
  filters: readonly FilterToken[],
) => ReadonlySet<Id>;

export declare const forPeople: Filter<Person, number>;
export declare const forProjects: Filter<Project, number>;
export declare const forTasks: Filter<Task, string>;
export declare const forTimeoffs: Filter<Timeoff, string>;
export declare const forLoggedTimes: Filter<LoggedTime, string>;
