export * from '@/common/actions/statusTypes';
