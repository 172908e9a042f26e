export { Spinner as default } from './Spinner';
