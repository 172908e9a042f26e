export * from '@/common/selectors/currentUser';
