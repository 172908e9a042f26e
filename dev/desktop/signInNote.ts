import { PASSWORD, SIGN_INS } from '../service/company/signIns';

/** Who can sign in to the stand-in of the service. */
export const signInNote = { people: SIGN_INS, password: PASSWORD };

export type SignInNote = typeof signInNote;
