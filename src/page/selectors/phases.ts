export * from '@/common/selectors/phases';
