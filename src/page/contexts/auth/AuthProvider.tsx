import type { ReactNode } from 'react';
import { AuthContext } from './AuthContext';
import { useAuthContext } from './useAuthContext';

export const AuthProvider = ({ children }: { children?: ReactNode }) => (
  <AuthContext value={useAuthContext()}>{children}</AuthContext>
);
