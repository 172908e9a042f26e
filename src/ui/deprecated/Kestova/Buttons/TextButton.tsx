/*
 * A small button with optional icons on both sides, a text at the right and signs for running or
 * finished work. The `loader` prop is split into a spinner and a tick, and its mere presence also
 * decides whether clicks are handled. `as` sets the element, which in turn decides whether unnamed
 * attributes are passed on. The recipe gets told which sides hold icons, so that it can adjust the
 * padding there.
 */
import type { RecipeVariants } from '@vanilla-extract/recipes';
import type { ComponentType, CSSProperties, ElementType, MouseEvent, ReactNode, Ref } from 'react';
import { Link } from 'react-router';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { animated } from '@/ui/icons/essentials/IconSpinner.css';
import Spinner from '../../Icons/icon-spinner';
import TickAnimated from '../../Icons/icon-tick-animated';
import type { LinkOrButtonAttributes } from './chooseElement';
import { iconHolder, spinnerHolder, textButton } from './textButton.css';

type Variants = NonNullable<RecipeVariants<typeof textButton>>;
type Icon = ComponentType<{ iconNoScalingStroke?: boolean }>;

interface TextButtonProps extends LinkOrButtonAttributes {
  ref?: Ref<HTMLElement>;
  appearance?: Variants['appearance'];
  state?: 'default' | 'active';
  icon?: Icon;
  iconRight?: Icon;
  /** Keeps the icons' lines as wide as they were drawn. */
  iconNoScalingStroke?: boolean;
  textRight?: ReactNode;
  /** Work that runs or is done. While there is any value but false, clicks do nothing. */
  loader?: boolean | { loading?: boolean; loaded?: boolean };
  /** Only "a" and the router's link take attributes that aren't named here. */
  as?: ElementType;
  style?: CSSProperties;
  calloutId?: string;
}

export const TextButton = ({
  ref,
  appearance = 'mirl-fill',
  state = 'default',
  disabled = false,
  icon: IconLeft,
  iconRight: IconRight,
  iconNoScalingStroke = true,
  textRight,
  loader = false,
  as: Element = 'button',
  onClick,
  tabIndex,
  style,
  calloutId,
  className,
  children,
  ...rest
}: TextButtonProps) => {
  // `true` gives the spinner alone, `{ loaded: true }` the tick alone, and an object with both set
  // gives both.
  const { loading = false, loaded = false } =
    typeof loader === 'object' ? loader : { loading: loader };
  // Compares by identity, so a component that wraps Link doesn't count as a link: it gets
  // `type="button"` and loses `to`.
  const isLink = Element === 'a' || Element === Link;

  // Attached only if there is an `onClick`; without one, a click leaves the focus where the
  // browser puts it.
  const handleClick = (event: MouseEvent<HTMLElement>) => {
    // `currentTarget` is the button itself, even when the click lands on an icon or the label
    // inside it.
    event.currentTarget.blur();
    onClick?.(event);
  };

  // `type="button"` keeps a click from sending a surrounding form. The spinner and the tick stand
  // at the right, so they count as a right icon for the padding even when `iconRight` is missing.
  return (
    <Element
      {...(isLink ? rest : { type: 'button' })}
      ref={ref}
      className={joinClasses(
        className,
        state === 'active' && 'active',
        textButton({
          appearance,
          hasIconLeft: !!IconLeft,
          hasIconRight: !!IconRight || loading || loaded,
          isDisabled: disabled,
        }),
      )}
      disabled={disabled}
      onClick={loader || !onClick ? undefined : handleClick}
      tabIndex={tabIndex}
      style={style}
      data-callout-id={calloutId}
    >
      {IconLeft && (
        <span className={iconHolder}>
          <IconLeft iconNoScalingStroke={iconNoScalingStroke} />
        </span>
      )}
      <span>{children}</span>
      {loading && (
        <span className={joinClasses(spinnerHolder, animated)}>
          <Spinner />
        </span>
      )}
      {loaded && (
        <span className={iconHolder}>
          <TickAnimated />
        </span>
      )}
      {IconRight && (
        <span className={iconHolder}>
          <IconRight iconNoScalingStroke={iconNoScalingStroke} />
        </span>
      )}
      {textRight && <span className={iconHolder}>{textRight}</span>}
    </Element>
  );
};
