/*
 * Keeps departments in a map with numeric keys, beside their load state.
 */
import type { Department } from '@/libs/types/department';
import type { LoadState } from '@/libs/types/loadState';

export type DepartmentsMap = Record<number, Department>;

export type DepartmentsState = {
  departments: DepartmentsMap;
  loadState: LoadState;
};
