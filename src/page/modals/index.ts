export { BaseModal } from './BaseModal';
export { default as PreferencesModal } from './PreferencesModal';
export { SwitchCompanyModal } from './SwitchCompanyModal';
