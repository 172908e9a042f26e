export * from '@/common/selectors/people';
