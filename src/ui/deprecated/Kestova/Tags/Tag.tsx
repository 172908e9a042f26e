import type { RecipeVariants } from '@vanilla-extract/recipes';
import {
  type ComponentType,
  type ElementType,
  type HTMLAttributes,
  type MouseEvent,
  type Ref,
  useCallback,
  useId,
  useState,
} from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { TextTooltip } from '../../Tooltip/TextTooltip';
import { iconSlot, label as labelClass, looks, tag, wholeLabel } from './tag.css';

export { LabelColorByBgColor } from './tagColors';

type Variants = NonNullable<RecipeVariants<typeof tag>>;

interface TagProps extends HTMLAttributes<HTMLElement> {
  ref?: Ref<HTMLElement>;
  appearance?: 'static' | 'dynamic';
  size?: Variants['size'];
  /** A name, or one of the backgrounds of `LabelColorByBgColor`, written as there. */
  color?: string;
  icon?: ComponentType;
  trailingIcon?: boolean;
  /** A click goes on to the tag. The Tab key passes the icon by, so that many tags don't hold it up. */
  clickIconCallback?: (event: MouseEvent<HTMLElement>) => void;
  /** Makes it a button, which the keyboard can press. */
  interactive?: boolean;
}

/** A text that doesn't fit is cut off, and stands whole in a tooltip. */
export const Tag = ({
  appearance = 'static',
  size = 'medium',
  color = 'mirl',
  icon: Icon,
  trailingIcon = false,
  clickIconCallback,
  interactive = false,
  className,
  children,
  ...rest
}: TagProps) => {
  const [isCut, setIsCut] = useState(false);
  const watchWidth = useCallback((label: HTMLElement) => {
    const observer = new ResizeObserver(() => setIsCut(label.scrollWidth > label.clientWidth));
    observer.observe(label);
    return () => observer.disconnect();
  }, []);

  const Element = (interactive ? 'button' : 'span') as ElementType;
  // A button can't stand in another.
  const IconSlot = (clickIconCallback && !interactive ? 'button' : 'span') as ElementType;
  const labelId = useId();
  const iconSide = Icon && (trailingIcon ? 'right' : 'left');

  const drawn = (
    <Element
      type={interactive ? 'button' : undefined}
      {...rest}
      className={joinClasses(
        className,
        tag({ appearance, size, iconSide, isClickable: !!rest.onClick }),
        looks[appearance][color],
      )}
    >
      {Icon && (
        <IconSlot
          {...(IconSlot === 'button' && { type: 'button', tabIndex: -1 })}
          aria-labelledby={clickIconCallback && labelId}
          className={iconSlot({ isClickable: !!clickIconCallback })}
          data-testid="RemoveTag"
          onClick={clickIconCallback}
        >
          <Icon />
        </IconSlot>
      )}
      <span ref={watchWidth} id={clickIconCallback && labelId} className={labelClass({ iconSide })}>
        {children}
      </span>
    </Element>
  );
  if (!isCut) return drawn;

  return (
    <TextTooltip placement="top" content={<span className={wholeLabel}>{children}</span>}>
      {drawn}
    </TextTooltip>
  );
};

export default Tag;
