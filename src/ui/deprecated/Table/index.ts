export { default, Table } from './Table';
