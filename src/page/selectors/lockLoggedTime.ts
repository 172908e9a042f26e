export * from '@/common/selectors/lockLoggedTime';
