export * from '@/common/actions/currentUser';
