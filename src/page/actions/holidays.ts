export * from '@/common/actions/holidays';
