import { Component, type ReactNode } from 'react';
import { failure, state } from './kit.css';

type Props = {
  children: ReactNode;
  /** See `showLooks`; such a box is a picture, not to be used. */
  look?: string;
};

/** One state; if it fails to draw, the others stay. */
export class StateBox extends Component<Props, { error?: unknown }> {
  override state: { error?: unknown } = {};

  static getDerivedStateFromError = (error: unknown) => ({ error });

  override render() {
    const { children, look } = this.props;
    return (
      <div className={state} data-state-box data-look={look} inert={!!look}>
        {'error' in this.state ? (
          <span className={failure}>{String(this.state.error)}</span>
        ) : (
          children
        )}
      </div>
    );
  }
}
