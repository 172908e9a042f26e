export type OnboardingState = {
  /** Whether the account has seen the intro slides to their end. */
  completed: boolean;
  accountId?: number;
};
