export * from '@/common/actions/companyPrefs';
