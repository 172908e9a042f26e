export * from '@/common/selectors/tasks';
