import stopwatch from '@/page/assets/images/icon-stopwatch-dark.svg?inline';
import { loggedMark } from './styles.css';

/** A stopwatch: the hours beside it are logged and not just planned. */
export const LoggedMark = () => (
  <span className={loggedMark} style={{ maskImage: `url("${stopwatch}")` }} />
);
