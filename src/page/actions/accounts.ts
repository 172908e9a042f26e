export * from '@/common/actions/accounts';
