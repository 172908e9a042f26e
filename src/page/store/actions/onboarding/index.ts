export * from './actionTypes';
export { getOnboardingLocalState, setOnboardingLocalState } from './localState';
export { setOnboardingCompleted } from './onboarding';
