export * from '@/common/selectors/timeoffs';
