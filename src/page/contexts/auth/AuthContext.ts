import { createContext, useContext } from 'react';
import type { AuthContextValue } from './types';

export const AuthContext = createContext<AuthContextValue | null>(null);

/** Null outside an `AuthProvider`. */
export const useAuth = (): AuthContextValue | null => useContext(AuthContext);
