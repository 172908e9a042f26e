export { Button } from './Button';
export { SettingsNavButton } from './SettingsNavButton';
export { TextButton } from './TextButton';
