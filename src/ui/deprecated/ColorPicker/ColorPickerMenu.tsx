import { Fragment, type KeyboardEventHandler, type ReactNode, useId } from 'react';
import { hexToRgbParts } from '@/common/lib/colors/utils/oldColorUtils';
import { t } from '@/libs/i18n/t';
import { Button } from '../Button';
import { ColorPickerInput } from './ColorPickerInput';
import { ColorPickerSwatch } from './ColorPickerSwatch';
import paletteImage from './color-palette.svg';
import {
  colorPalette,
  colorPaletteImage,
  colorPickerColorsContainer,
  colorPickerCustomColor,
  colorPickerDropdownContainer,
  colorPickerInputColor,
  colorPickerLabel,
  colorPickerMenuContainer,
  colorPickerMenuDivider,
} from './colorPicker.css';

const MAX_PAST_COLORS = 8;

export type ColorPickerMenuProps = {
  value?: string;
  /** The palette. */
  colors?: readonly string[];
  clientColors?: readonly string[];
  recentColors?: readonly string[];
  disableCustomColors?: boolean;
  onChange: (color: string) => void;
  /** Follows `onChange` when a swatch was chosen. */
  onSelect: (color: string) => void;
  handleKeyDown: KeyboardEventHandler<HTMLInputElement>;
};

const PaletteIcon = () => (
  <span className={colorPalette}>
    <img className={colorPaletteImage} src={paletteImage} alt="" />
  </span>
);

export const ColorPickerMenu = ({
  value = '',
  colors = [],
  clientColors = [],
  recentColors = [],
  disableCustomColors = false,
  onChange,
  onSelect,
  handleKeyDown,
}: ColorPickerMenuProps) => {
  const hexInputId = `color-picker-${useId()}`;

  const renderColors = (label: string, shown: readonly string[]) => (
    <>
      <div className={colorPickerLabel}>{label}</div>
      <div className={colorPickerColorsContainer}>
        {shown.map((color, position) => (
          <ColorPickerSwatch
            // biome-ignore lint/suspicious/noArrayIndexKey: a list may hold a colour twice
            key={`${color}_${position}`}
            color={color}
            aria-label={t('/lN5Rb', 'Select the {c} color', { c: color })}
            aria-selected={value.toLowerCase() === color}
            onSelect={() => {
              onChange(color);
              onSelect(color);
            }}
          />
        ))}
      </div>
    </>
  );

  const sections: Record<string, ReactNode> = {
    hex: !disableCustomColors && (
      <>
        <label className={colorPickerLabel} htmlFor={hexInputId}>
          {t('rcD4SG', 'HEX #')}
        </label>
        <ColorPickerInput
          id={hexInputId}
          value={value}
          onChange={onChange}
          onKeyDown={handleKeyDown}
        />
      </>
    ),
    palette: renderColors(t('GDr06B', 'Default colors'), colors),
    client:
      clientColors.length > 0 &&
      renderColors(t('vVPQA+', 'Used by client before'), clientColors.slice(0, MAX_PAST_COLORS)),
    recent:
      recentColors.length > 0 &&
      renderColors(t('uabU9X', 'Recently used'), recentColors.slice(0, MAX_PAST_COLORS)),
    custom: !disableCustomColors && (
      // A label, since a button element may hold no input.
      <Button
        as="label"
        role="button"
        appearance="secondary"
        className={colorPickerCustomColor}
        icon={PaletteIcon}
      >
        {t('Iz/7fO', 'Set custom color...')}
        <input
          type="color"
          className={colorPickerInputColor}
          value={`#${hexToRgbParts(value).join('')}`}
          onChange={(event) => onChange(event.target.value.slice(1))}
        />
      </Button>
    ),
  };

  return (
    <div className={colorPickerMenuContainer}>
      <div className={colorPickerDropdownContainer}>
        {Object.entries(sections)
          .filter(([, section]) => section)
          .map(([name, section], position) => (
            <Fragment key={name}>
              {position > 0 && <div className={colorPickerMenuDivider} />}
              {section}
            </Fragment>
          ))}
      </div>
    </div>
  );
};
