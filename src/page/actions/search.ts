export * from '@/common/actions/search';
