import type { ReactNode } from 'react';
import { useMatch } from 'react-router';

export type PathRouteProps = {
  path: string;
  /** Without it, the paths below count too. */
  exact?: boolean;
  children?: ReactNode;
};

export const PathRoute = ({ path, exact = false, children }: PathRouteProps) =>
  useMatch({ path, end: exact }) && children;
