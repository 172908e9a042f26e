export * from '@/common/selectors/tags';
