import { type CSSProperties, useId, useRef, useState } from 'react';
import { t } from '@/libs/i18n/t';
import IconArrowDown from '../Kestova/Icons/Icon/IconArrowDown';
import { FieldLabel } from '../Label';
import ColorPickerDropdown from './ColorPickerDropdown';
import { ColorPickerSwatch } from './ColorPickerSwatch';
import { colorPickerFieldWrapper, colorPickerInputWrapper } from './colorPicker.css';

type ColorPickerProps = {
  /** Hexadecimal digits without a number sign, as are all colours here. */
  value?: string;
  onChange: (color: string) => void;
  highContrast?: boolean;
  clientColors?: readonly string[];
  recentColors?: readonly string[];
  style?: CSSProperties;
};

export const ColorPicker = ({
  value,
  onChange,
  highContrast,
  clientColors,
  recentColors,
  style,
}: ColorPickerProps) => {
  const [open, setOpen] = useState(false);
  const labelId = useId();
  const row = useRef<HTMLDivElement>(null);

  return (
    <div className={colorPickerFieldWrapper} style={style}>
      <FieldLabel as="div" id={labelId}>
        {t('jZlrte', 'Color')}
      </FieldLabel>
      <div ref={row} className={colorPickerInputWrapper}>
        <ColorPickerDropdown
          open={open}
          onOpenChange={setOpen}
          onPointerDownOutside={(event) => {
            // A press on the arrow: its click closes the menu, or would open it anew.
            if (row.current?.contains(event.target as Node)) event.preventDefault();
          }}
          value={value}
          onChange={onChange}
          highContrastDefaultColors={highContrast}
          clientColors={clientColors}
          recentColors={recentColors}
        >
          <ColorPickerSwatch color={value} aria-labelledby={labelId} />
        </ColorPickerDropdown>
        <IconArrowDown onClick={() => setOpen(!open)} />
      </div>
    </div>
  );
};
