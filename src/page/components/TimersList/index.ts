export { TimerCountLabel } from './TimerCountLabel';
export { TimersList as default } from './TimersList';
