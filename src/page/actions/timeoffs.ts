export * from '@/common/actions/timeoffs';
export * from '@/common/actions/timeoffsConstants';
