import type { RecipeVariants } from '@vanilla-extract/recipes';
import { type ComponentType, type MouseEvent, type ReactNode, type Ref, useRef } from 'react';
import { useCombinedRefs } from '@/libs/hooks/useCombinedRefs';
import { t } from '@/libs/i18n/t';
import { noop } from '@/libs/utils/noop';
import { joinClasses } from '@/ui/helpers/joinClasses';
import type { EssentialIconProps } from '@/ui/icons/essentials/createEssentialIcon';
import { IconSpinner } from '@/ui/icons/essentials/IconSpinner';
import { ButtonOrLink, type ButtonOrLinkAttributes } from './ButtonOrLink';
import { button, icon, label } from './button.css';
import { useButtonAutoFocus } from './useButtonAutoFocus';

type Variants = NonNullable<RecipeVariants<typeof button>>;

export interface ButtonProps extends Omit<ButtonOrLinkAttributes, 'tabIndex'> {
  ref?: Ref<HTMLElement>;
  appearance?: Variants['appearance'];
  size?: Variants['size'];
  /** Without a label the button shows its end icon alone. */
  children?: ReactNode;
  iconStart?: ComponentType<EssentialIconProps>;
  iconEnd?: ComponentType<EssentialIconProps>;
  /** Names a button without a label. */
  iconOnlyLabel?: string;
  /** Shows that work is under way; the button can be pressed all the same. */
  isLoading?: boolean;
  /** The button has given up its focus by then. */
  onClick?: (event: MouseEvent<HTMLElement>) => void;
}

export const Button = ({
  ref,
  appearance,
  size,
  children,
  iconStart: IconStart,
  iconEnd: IconEnd,
  iconOnlyLabel,
  isLoading = false,
  onClick = noop,
  className,
  ...rest
}: ButtonProps) => {
  const buttonRef = useRef<HTMLElement>(null);
  useButtonAutoFocus(buttonRef);

  const hasLabel = !!children || children === 0;
  const classes = joinClasses(
    className,
    button({ appearance, size, icon: hasLabel ? 'default' : 'only' }),
  );

  const handleClick = (event: MouseEvent<HTMLElement>) => {
    event.currentTarget.blur();
    onClick(event);
  };

  return (
    <ButtonOrLink
      {...rest}
      ref={useCombinedRefs([ref, buttonRef])}
      className={classes}
      onClick={handleClick}
      // Some engines leave buttons out of the tab order.
      tabIndex={0}
    >
      {IconStart && hasLabel && <IconStart className={icon} noScalingStroke />}
      {hasLabel && <span className={label}>{children}</span>}
      {IconEnd && !isLoading && (
        <IconEnd
          className={icon}
          noScalingStroke
          aria-label={hasLabel ? undefined : iconOnlyLabel}
        />
      )}
      {isLoading && (
        <IconSpinner
          animated
          className={icon}
          noScalingStroke
          aria-label={t('BQg8xJ', 'loading')}
        />
      )}
    </ButtonOrLink>
  );
};
