export { normalize } from '../../lib/normalize';
