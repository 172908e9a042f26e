export { Onboarding as default } from './Onboarding';
export { OnboardingContext, useOnboarding } from './OnboardingContext';
