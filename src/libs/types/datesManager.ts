export { RepeatState as RepeatStateEnum } from './repeatState';
