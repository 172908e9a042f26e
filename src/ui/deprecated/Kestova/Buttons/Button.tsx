/*
 * Draws a button, an anchor or a router link in one look. The attributes left over in `rest`
 * decide the element and are then passed on to it. Appearance and state become fixed class names
 * that the style sheet selects, while size and alignment go through its recipe.
 */
import type { RecipeVariants } from '@vanilla-extract/recipes';
import type { ComponentType, ElementType, MouseEvent, ReactNode, Ref } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { button, label } from './button.css';
import { chooseElement, type LinkOrButtonAttributes } from './chooseElement';

type Variants = NonNullable<RecipeVariants<typeof button>>;

export interface ButtonProps extends LinkOrButtonAttributes {
  ref?: Ref<HTMLElement>;
  appearance?: 'primary' | 'secondary' | 'danger';
  size?: Variants['size'];
  icon?: ComponentType<{ size?: number }>;
  iconSize?: number;
  /**
   * Puts the icon after the label; without `icon` it changes nothing.
   */
  trailingIcon?: boolean;
  /** Where the content stands in a button that is wider. */
  alignment?: Variants['alignment'];
  /** Swallows clicks, a link's too, but can still take the focus. */
  disabled?: boolean;
  /** Looks pressed. */
  isActive?: boolean;
  children?: ReactNode;
}

export const Button = ({
  appearance = 'primary',
  size = 'medium',
  icon: Icon,
  iconSize = 20,
  trailingIcon = false,
  alignment,
  disabled = false,
  isActive = false,
  onClick,
  className,
  children,
  ...rest
}: ButtonProps) => {
  const Element: ElementType = chooseElement(rest);
  const classes = joinClasses(
    className,
    appearance,
    disabled && 'disabled',
    isActive && 'active',
    button({ size, alignment }),
  );

  const handleClick = (event: MouseEvent<HTMLElement>) => {
    // Preventing the default is enough for each element: an anchor doesn't navigate, a submit
    // button doesn't send its form, and the router's Link skips navigation once its `onClick` has
    // prevented the event.
    if (disabled) event.preventDefault();
    else onClick?.(event);
  };

  // `className` and `onClick` stand after `rest`, so nothing in it can replace them.
  return (
    <Element
      aria-disabled={disabled || undefined}
      {...rest}
      className={classes}
      onClick={handleClick}
    >
      {Icon && <Icon size={iconSize} />}
      <span className={label({ iconSide: Icon && (trailingIcon ? 'right' : 'left') })}>
        {children}
      </span>
    </Element>
  );
};
