/*
 * Keeps roles under numeric keys, beside their load state.
 */
import type { LoadState } from '@/libs/types/loadState';
import type { Role } from '@/libs/types/role';

export type RolesState = {
  roles: Record<number, Role>;
  loadState: LoadState;
};
