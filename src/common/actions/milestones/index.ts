export * from './actionTypes';
export * from './mapMilestoneToPayload';
export * from './milestones';
