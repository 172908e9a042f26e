export { default, default as ProgressBar } from './ProgressBar';
export { default as ProgressModal } from './ProgressModal';
