export * from '@/common/selectors/statuses';
