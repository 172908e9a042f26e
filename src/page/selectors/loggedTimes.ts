export * from '@/common/selectors/loggedTimes';
