export { IconStatusConfirmed, IconStatusDraft, IconStatusTentative } from './StatusIcons';
