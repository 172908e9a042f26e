export * from '@/common/actions/statuses';
