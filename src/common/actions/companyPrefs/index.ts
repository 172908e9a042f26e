export * from './actionTypes';
export * from './companyPrefs';
export * from './updatedCompanyPrefs';
