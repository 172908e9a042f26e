import { useEffect, useState } from 'react';
import { Provider } from 'react-redux';
import { QueryProvider } from '@/common/contexts/QueryProvider';
import { UIContextProviders } from '@/common/contexts/UIContextProviders';
import { SnackbarProvider } from '@/ui/deprecated/Snackbar/SnackbarProvider';
import { ThemeProvider } from '@/ui/deprecated/Theme/ThemeProvider';
import { TooltipProvider } from '@/ui/deprecated/Tooltip/TooltipProvider';
import { ConfirmModalProvider } from './components/ConfirmModalProvider';
import { ErrorBoundary } from './components/ErrorBoundary';
import { Routes } from './components/Routes';
import { AuthProvider } from './contexts/auth';
import { FailureNoticeDialog } from './failureNotice/FailureNoticeDialog';
import { GlobalStyles } from './GlobalStyles';
import { StyledMainWrapper } from './StyledMainWrapper';
import { mockTimerAppStore } from './store';
import { watchNamedRecords } from './store/namedRecords/watchNamedRecords';
import { WithRestoredAccounts } from './WithRestoredAccounts';

/** Builds the page's one store, and all that the screens read from above. */
export const WithProviders = () => {
  const [store] = useState(() => mockTimerAppStore());
  useEffect(() => watchNamedRecords(store), [store]);
  return (
    <UIContextProviders>
      <Provider store={store}>
        <ThemeProvider>
          <TooltipProvider>
            <GlobalStyles />
            <ErrorBoundary>
              <AuthProvider>
                <StyledMainWrapper>
                  <SnackbarProvider>
                    <WithRestoredAccounts>
                      <ConfirmModalProvider>
                        <QueryProvider>
                          <Routes />
                        </QueryProvider>
                      </ConfirmModalProvider>
                    </WithRestoredAccounts>
                  </SnackbarProvider>
                </StyledMainWrapper>
              </AuthProvider>
            </ErrorBoundary>
            <FailureNoticeDialog />
          </TooltipProvider>
        </ThemeProvider>
      </Provider>
    </UIContextProviders>
  );
};
