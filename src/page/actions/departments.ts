export * from '@/common/actions/departments';
