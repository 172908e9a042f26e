export * from '@/common/actions/tags';
