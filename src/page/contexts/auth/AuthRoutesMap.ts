/** The window page's route paths. */
export const AuthRoutesMap = {
  SignInWithGoogle: '/sign-in-with-google',
  SignInWithMagicLinkInitScreen: '/sign-in-with-magic-link-init-screen',
  Schedule: '/',
  CompanySelect: '/company-select',
  ResetPassword: '/reset-password',
  Intro: '/login',
} as const;

export type AuthRoute = (typeof AuthRoutesMap)[keyof typeof AuthRoutesMap];
