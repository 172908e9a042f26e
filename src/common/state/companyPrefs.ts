/*
 * Makes the slice the preferences themselves, with no load state around them.
 */
import type { CompanyPreferences } from '@/libs/types/companyPreferences';

export type CompanyPrefsState = CompanyPreferences;
