/*
 * Turns the value of a filter into ids of projects, or of the clients, accounts and phases that
 * projects and other records refer to. Names go through indexes that are kept for each version of
 * the records. Filters by client or owner take two steps: the name gives the ids of clients or
 * accounts, and these select the projects.
 */
import type { Account } from '@/libs/types/account';
import type { Client } from '@/libs/types/client';
import type { Phase } from '@/libs/types/phase';
import type { Project } from '@/libs/types/project';
import { matchProjectByStatus } from '../matchStatus';
import { collectIds, type Extractor, type IdSet } from './collectIds';
import { createNameIndex } from './createNameIndex';

/** Stands for projects without a client. */
const NO_CLIENT = 'no client';

const getId = ({ project_id }: Project) => project_id;
const findByName = createNameIndex(({ project_name }: Project) => [project_name], getId);
/**
 * The tags of a project are plain texts, whereas those of a person are objects with a name.
 */
const findByTag = createNameIndex(({ tags }: Project) => tags, getId);
const findClients = createNameIndex(
  ({ client_name }: Client) => [client_name],
  ({ client_id }) => client_id,
);
const findAccounts = createNameIndex(
  ({ name }: Account) => [name],
  ({ account_id }) => account_id,
);
const findPhases = createNameIndex(
  ({ phase_name }: Phase) => [phase_name],
  ({ phase_id }) => phase_id,
);

export const getProjectsIdsByName: Extractor = ({ projects }, value, partial) =>
  findByName(projects, value, partial);

export const getProjectsIdsByTag: Extractor = ({ projects }, value, partial) =>
  findByTag(projects, value, partial);

export const getProjectsIdsByStatus: Extractor = ({ projects, user }, value) =>
  collectIds(projects, 'project_id', (project) => matchProjectByStatus(project, user, value));

/**
 * Undefined in the result stands for the lack of a client. With noClient set to false, 'no client'
 * is looked up like any other name.
 */
export const getClientsIdsByName = (
  { clients }: Parameters<Extractor>[0],
  value: string,
  partial: boolean,
  noClient = true,
): IdSet =>
  noClient && value === NO_CLIENT ? new Set([undefined]) : findClients(clients, value, partial);

export const getProjectsIdsByClient: Extractor = (context, value, partial) => {
  const clients = getClientsIdsByName(context, value, partial);
  // A client_id of null has to become undefined, or the set made for 'no client' would miss it.
  return collectIds(context.projects, 'project_id', ({ client_id }) =>
    clients.has(client_id ?? undefined),
  );
};

export const getAccountsIdsByName: Extractor = ({ accounts }, value, partial) =>
  findAccounts(accounts, value, partial);

export const getProjectsIdsByOwner: Extractor = (context, value, partial) => {
  const owners = getAccountsIdsByName(context, value, partial);
  return collectIds(context.projects, 'project_id', ({ project_manager }) =>
    owners.has(project_manager),
  );
};

/**
 * Gives ids of phases, not of projects, so a rule has to pair it with the link that compares
 * phases.
 */
export const getPhasesIdsByName: Extractor = ({ phases }, value, partial) =>
  findPhases(phases, value, partial);
