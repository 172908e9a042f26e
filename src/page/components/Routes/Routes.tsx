import { HashRouter } from 'react-router';
import { AuthRoutesMap } from '../../contexts/auth/AuthRoutesMap';
import { CompanySelect } from '../../routes/CompanySelect';
import { Login } from '../../routes/Login';
import { ResetPassword } from '../../routes/ResetPassword';
import { Timeline } from '../../routes/Timeline';
import { DayRoute } from '../../routes/Timeline/DayRoute';
import { BeforeDay } from './BeforeDay';
import { PathRoute } from './PathRoute';
import { PrivateRoute } from './PrivateRoute';

/** The path stands in the address's fragment; the shell's parameters before it stay as they are. */
export const Routes = () => (
  <HashRouter>
    <DayRoute>
      <Timeline />
    </DayRoute>
    <PrivateRoute path={AuthRoutesMap.CompanySelect} skipCompanySelection>
      <BeforeDay>
        <CompanySelect />
      </BeforeDay>
    </PrivateRoute>
    <PathRoute path={AuthRoutesMap.Intro}>
      <BeforeDay>
        <Login />
      </BeforeDay>
    </PathRoute>
    <PathRoute path={AuthRoutesMap.ResetPassword}>
      <BeforeDay>
        <ResetPassword />
      </BeforeDay>
    </PathRoute>
  </HashRouter>
);
