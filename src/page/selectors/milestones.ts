export * from '@/common/selectors/milestones';
