export { CompanySelect } from './CompanySelect';
