/*
 * Draws a button with optional icons, text at the right and a loader, and hands the looks to the
 * styled button as `$` props. The loader does two separate things: any truthy value takes the
 * click handler away, while its `loading` and `loaded` flags choose the icons that replace the
 * right one. The element isn't disabled by it, so it can still take the focus and keeps its normal
 * colours.
 */
import {
  type ComponentPropsWithRef,
  type ComponentType,
  type ElementType,
  type MouseEvent,
  type ReactNode,
  useCallback,
} from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import SpinnerIcon from '../Icons/icon-spinner';
import TickAnimated from '../Icons/icon-tick-animated';
import {
  type ButtonAppearance,
  type ButtonSize,
  IconContainer,
  SpinnerContainer,
  StyledButton,
} from './styles';

type ButtonProps<IconRightProps extends object> = ComponentPropsWithRef<'button'> & {
  appearance?: ButtonAppearance;
  size?: ButtonSize;
  state?: 'default' | 'active';
  icon?: ComponentType;
  iconRight?: ComponentType<IconRightProps>;
  iconRightProps?: IconRightProps;
  textRight?: ReactNode;
  /** Work that runs or is done. While there is any value but false, clicks do nothing. */
  loader?: boolean | { loading?: boolean; loaded?: boolean };
  /** Drawn in the place of the button element. */
  as?: ElementType;
  /** A number is in pixels. */
  minWidth?: number | string;
};

const PushButton = <IconRightProps extends object>({
  appearance = 'primary',
  size = 'medium',
  state = 'default',
  icon: Icon,
  iconRight: IconRight,
  iconRightProps,
  textRight,
  loader = false,
  minWidth,
  disabled = false,
  className,
  onClick,
  children,
  ...attributes
}: ButtonProps<IconRightProps>) => {
  // `true` becomes `{ loading: true }`; in an object, a flag left out counts as false.
  const { loading = false, loaded = false } =
    typeof loader === 'object' ? loader : { loading: loader };
  const hasLoaderIcon = loading || loaded;
  // The number 0 is text worth showing, though falsy; an empty string isn't.
  const hasTextRight = !!textRight || textRight === 0;

  const handleClick = useCallback(
    (event: MouseEvent<HTMLButtonElement>) => {
      // Blurs before calling the owner, who therefore finds the focus already gone and can set it
      // anew, even on this button.
      event.currentTarget.blur();
      onClick?.(event);
    },
    [onClick],
  );

  // `$makesRoom` is set only where the loader's icon adds a part: with an `iconRight` it takes
  // that icon's place, and with text at the right the padding stays as it is.
  return (
    <StyledButton
      {...attributes}
      className={joinClasses(className, state === 'active' && 'active') || undefined}
      disabled={disabled}
      onClick={loader ? undefined : handleClick}
      $appearance={appearance}
      $size={size}
      $isBusy={!!loader}
      $makesRoom={hasLoaderIcon && !IconRight && !hasTextRight}
      $minWidth={minWidth}
    >
      {Icon && (
        <IconContainer>
          <Icon />
        </IconContainer>
      )}
      <span>{children}</span>
      {loading && (
        <SpinnerContainer className="loader" isRight>
          <SpinnerIcon />
        </SpinnerContainer>
      )}
      {loaded && (
        <IconContainer className="loader" isRight>
          <TickAnimated />
        </IconContainer>
      )}
      {IconRight && !hasLoaderIcon && (
        <IconContainer isRight>
          <IconRight {...(iconRightProps as IconRightProps)} />
        </IconContainer>
      )}
      {hasTextRight && <IconContainer isRight>{textRight}</IconContainer>}
    </StyledButton>
  );
};

/** `Styled` and `_styles` are for other style sheets to select. */
export const Button = Object.assign(PushButton, {
  Styled: StyledButton,
  _styles: { StyledButton, IconContainer },
});
