/** Keys of the flags as the feature-flag service knows them. */
export enum FeatureFlag {
  ActiveandArchivedManageFilter = 'active-and-archived-manage-filter',
  CreateLayeredProject = 'create-layered-project',
  DraftStatus = 'draft-status',
  LinearIntegration = 'linear-integration',
  ManageQuickAdd = 'manage-quick-add',
  OnboardingExampleData = 'onboarding-example-data',
  OnboardingWelcomeVideo = 'onboarding-welcome-video',
  PhaseSidePanel = 'phase-side-panel',
  PlaceholdersPackaging = 'placeholders-packaging',
  ProjectBudgetByTasks = 'project-budget-by-tasks',
  /**
   * The text is what has to match the service, and it can differ from the member's name, as here
   * in the singular. Renaming a member is harmless, while changing its text asks for another flag.
   */
  RolesRates = 'role-rates',
  ScheduleDataWindowing = 'schedule-data-windowing',
  SearchBeyondLimits = 'search-beyond-limits',
  SearchBeyondLimitsNewAlg = 'search-beyond-limits-new-alg',
  SearchBeyondLimitsDisableRevalidation = 'search-beyond-limits-disable-revalidation',
  SidePanelBesidesAllocationModal = 'side-panel-besides-allocation-modal',
  TagGroups = 'tag-groups',
  TargetedDebugLogs = 'rollbar-debug',
  AllocationByTotalHours = 'allocation-by-total-hours',
}

/**
 * One list serves both the type below and the check at run time, so a variant added here reaches
 * both.
 */
export const FEATURE_FLAG_VARIANTS = ['on', 'gentle-refresh', 'strong-refresh', 'off'] as const;

export type FeatureFlagVariant = (typeof FEATURE_FLAG_VARIANTS)[number];

/**
 * The texts do not share one style of capitals, and they are compared exactly.
 */
export enum TargetedDebugLogFlagVariants {
  Enabled = 'Enabled',
  Disabled = 'Disabled',
  PerformanceMonitoring = 'performanceMonitoring',
}

/**
 * Narrows a plain text to a variant. "On" or an empty text fails.
 */
export const isFeatureFlagVariant = (text: string): text is FeatureFlagVariant =>
  FEATURE_FLAG_VARIANTS.some((variant) => variant === text);

/**
 * The values of a text enum are its texts, not its member names: "performanceMonitoring" passes
 * and "PerformanceMonitoring" does not.
 */
export const isTargetedDebugLogFlagVariants = (
  text: string,
): text is TargetedDebugLogFlagVariants =>
  Object.values(TargetedDebugLogFlagVariants).some((variant) => variant === text);
