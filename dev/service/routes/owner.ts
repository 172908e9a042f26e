import type { RawProject } from '@/libs/types/project';
import { findRow } from '../company/rows';
import { invalid } from '../http/call';
import type { SignedInCall } from '../session';

/** The project of a record that is to be saved. */
export const getOwner = ({ company }: SignedInCall, id: unknown, record: string): RawProject => {
  const project = findRow(company.projects, 'project_id', id);
  if (!project) throw invalid('project_id', `${record} needs a project`);
  return project;
};
