export * from '@/common/selectors/search';
