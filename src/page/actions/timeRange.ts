export * from '@/common/actions/timeRange';
