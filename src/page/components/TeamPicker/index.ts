export { TeamCard } from './TeamCard';
export { TeamList } from './TeamList';
export { TeamPicker } from './TeamPicker';
