import { Component, type ErrorInfo, type ReactNode } from 'react';
import { ErrorContent } from './ErrorContent';

type State = { hasError: boolean; error?: unknown; info?: ErrorInfo };

/** Once something inside fails to draw, the error screen stays until the page is reloaded. */
export class ErrorBoundary extends Component<{ children?: ReactNode }, State> {
  override state: State = { hasError: false };

  static getDerivedStateFromError = (error: unknown) => ({ hasError: true, error });

  override componentDidCatch(_error: unknown, info: ErrorInfo) {
    this.setState({ info });
  }

  override render() {
    return this.state.hasError ? <ErrorContent /> : this.props.children;
  }
}
