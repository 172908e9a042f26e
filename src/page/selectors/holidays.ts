export * from '@/common/selectors/holidays';
