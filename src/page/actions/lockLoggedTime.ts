export * from '@/common/actions/lockLoggedTime';
