export * from '@/common/actions/milestones';
