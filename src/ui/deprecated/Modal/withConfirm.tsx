/*
 * Wraps a component and gives it `confirm` and `confirmClose`, drawing the dialog beside it while
 * a question is open. The question is kept in `request`, outside the state, and `confirm` replaces
 * it before `setState` causes the redraw that reads it. Without `showLoaderOnConfirm` either
 * answer closes the dialog; with it, OK only turns the loader on, and the wrapped component has to
 * call `confirmClose` when the work is done.
 */
import { Component, type ComponentType, type Ref } from 'react';
import { t } from '@/libs/i18n/t';
import { Confirm, type ConfirmOptions } from './Confirm';

export type ConfirmOperations = {
  confirm: (options?: ConfirmOptions) => void;
  /** Hides the question; nobody is told. */
  confirmClose: () => void;
};

type WrapperProps<Props> = Omit<Props, keyof ConfirmOperations> & { innerRef?: Ref<unknown> };

type State = { isOpen: boolean; isLoading: boolean };

/**
 * A function, so that `t` runs at each question and not once at import.
 */
const getDefaults = (): ConfirmOptions => ({
  message: t('oCZa+0', 'Are you sure you want to do this?'),
  confirmLabel: t('zga9sT', 'OK'),
  cancelLabel: t('dEgA5A', 'Cancel'),
});

/** Lets a component ask the user; the answer comes through `onConfirm` and `onCancel`. */
export const withConfirm = <Props extends ConfirmOperations>(Wrapped: ComponentType<Props>) =>
  class WithConfirm extends Component<WrapperProps<Props>, State> {
    override state: State = { isOpen: false, isLoading: false };

    request: ConfirmOptions = getDefaults();

    confirm = (options?: ConfirmOptions) => {
      // Nothing of the previous question survives the merge, its callbacks included.
      this.request = { ...getDefaults(), ...options };
      this.setState({ isOpen: true, isLoading: false });
    };

    confirmClose = () => this.setState({ isOpen: false });

    handleConfirm = () => {
      const { showLoaderOnConfirm, onConfirm } = this.request;
      if (showLoaderOnConfirm) this.setState({ isLoading: true });
      else this.confirmClose();
      onConfirm?.();
    };

    handleCancel = () => {
      // Closing comes first, so that a callback which asks again leaves its new question open.
      this.confirmClose();
      this.request.onCancel?.();
    };

    override render() {
      const { innerRef, ...props } = this.props;
      const wrappedProps = {
        ...props,
        ref: innerRef,
        confirm: this.confirm,
        confirmClose: this.confirmClose,
      } as unknown as Props;

      return (
        <>
          <Wrapped {...wrappedProps} />
          {this.state.isOpen && (
            <Confirm
              request={this.request}
              isLoading={this.state.isLoading}
              onConfirm={this.handleConfirm}
              onCancel={this.handleCancel}
            />
          )}
        </>
      );
    }
  };

export default withConfirm;
