export * from '@/common/actions/timeoffTypes';
