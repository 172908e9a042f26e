export * from '@/common/selectors/timeoffTypes';
