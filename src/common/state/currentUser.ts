/*
 * Makes the slice the user record itself, so fields are read directly.
 */
import type { CurrentUser } from '@/libs/types/currentUser';

export type CurrentUserState = CurrentUser;
