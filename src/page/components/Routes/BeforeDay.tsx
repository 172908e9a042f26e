import { type ReactNode, useState } from 'react';
import { Navigate } from 'react-router';
import { useAuth } from '../../contexts/auth/AuthContext';
import { AuthRoutesMap } from '../../contexts/auth/AuthRoutesMap';

/** Sends whoever comes with a day of their own back to it; who signs in here is led on by the screen. */
export const BeforeDay = ({ children }: { children: ReactNode }) => {
  const auth = useAuth();
  const [hadDay] = useState(Boolean(auth?.account));
  return hadDay ? <Navigate replace to={AuthRoutesMap.Schedule} /> : children;
};
