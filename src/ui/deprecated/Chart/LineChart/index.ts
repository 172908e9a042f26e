export { default, LineChart } from './LineChart';
