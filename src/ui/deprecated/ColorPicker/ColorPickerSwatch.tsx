import type { ComponentPropsWithRef, CSSProperties, MouseEvent } from 'react';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { colorPickerSwatch, selectedColorVar } from './colorPicker.css';

type ColorPickerSwatchProps = Omit<ComponentPropsWithRef<'button'>, 'onSelect'> & {
  /** Hexadecimal digits; without any, the swatch is empty. */
  color?: string;
  size?: 'lg';
  onSelect?: () => void;
};

export const ColorPickerSwatch = ({
  color = '',
  size,
  className,
  style,
  onClick,
  onSelect,
  ...attributes
}: ColorPickerSwatchProps) => {
  const handleClick = (event: MouseEvent<HTMLButtonElement>) => {
    event.stopPropagation();
    onClick?.(event);
    onSelect?.();
  };

  return (
    <button
      type="button"
      {...attributes}
      className={joinClasses(colorPickerSwatch, className)}
      style={{ ...style, [selectedColorVar]: `#${color}` } as CSSProperties}
      data-size={size}
      onClick={handleClick}
    />
  );
};
