import { Navigate, useLocation } from 'react-router';
import { useAuth } from '../../contexts/auth/AuthContext';
import { AuthRoutesMap } from '../../contexts/auth/AuthRoutesMap';
import { PathRoute, type PathRouteProps } from './PathRoute';

type PrivateRouteProps = PathRouteProps & {
  /** Open to who has signed in but not chosen a company yet. */
  skipCompanySelection?: boolean;
};

export const PrivateRoute = ({ skipCompanySelection, children, ...route }: PrivateRouteProps) => {
  const location = useLocation();
  const auth = useAuth();
  const isSignedIn = skipCompanySelection ? !!auth?.accounts.length : !!auth?.account;

  return (
    <PathRoute {...route}>
      {isSignedIn ? (
        children
      ) : (
        <Navigate replace to={AuthRoutesMap.Intro} state={{ from: location }} />
      )}
    </PathRoute>
  );
};
