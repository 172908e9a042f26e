export * from '@/common/actions/people';
