import type { MouseEvent, MouseEventHandler, ReactNode } from 'react';
import { Checkbox } from '../Checkbox';
import IconCheck from '../Kestova/Icons/Icon/IconCheck';
import { Col, Row, Spacer } from '../Layout';
import { VirtualSelectOptionDescription } from './components/VirtualSelectOptionDescription';
import { IconLeft, RowIconRight, RowLabel, RowText } from './rowStyles';
import type { SelectOption } from './SelectOption';
import { virtualSelect } from './virtualSelect.css';

type ListOptionProps = {
  option: SelectOption;
  isHighlighted?: boolean;
  /** "large" for larger text. */
  size?: string;
  role?: 'option';
  id?: string;
  onClick?: (event: MouseEvent<HTMLElement>, isFromCheckbox?: true) => void;
  onMouseHoverChange?: (isOver: boolean) => void;
  onMouseDown?: MouseEventHandler<HTMLElement>;
  onMouseUp?: MouseEventHandler<HTMLElement>;
  onMouseMove?: MouseEventHandler<HTMLElement>;
};

const SHRINKABLE = { width: 'auto', minWidth: 0 };

/** The row of an option, in the virtual select and in the dropdown select. */
export const ListOption = ({
  option,
  isHighlighted = false,
  size,
  role,
  id,
  onClick,
  onMouseHoverChange,
  ...mouseHandlers
}: ListOptionProps) => {
  const { icon, iconRight, label, checked, description, isLoadingDescription } = option;

  const handleCheckboxClick = (event: MouseEvent<HTMLElement>) => {
    event.preventDefault();
    event.stopPropagation();
    onClick?.(event, true);
  };

  const getRightEnd = (): ReactNode => {
    if (iconRight) return iconRight;
    if (option.selected) return <IconCheck />;
    if (typeof checked !== 'boolean') return null;
    return <Checkbox value={checked} tabIndex={-1} onClick={handleCheckboxClick} />;
  };
  const rightEnd = getRightEnd();

  return (
    <RowLabel
      id={id}
      role={role}
      aria-selected={role && isHighlighted}
      aria-disabled={option.disabled}
      $isLarge={size === 'large'}
      $isHighlighted={isHighlighted}
      $isSelected={option.selected === true}
      $isDisabled={option.disabled === true}
      $hasDescription={Boolean(description)}
      onClick={(event) => onClick?.(event)}
      onMouseEnter={() => onMouseHoverChange?.(true)}
      onMouseLeave={() => onMouseHoverChange?.(false)}
      {...mouseHandlers}
    >
      <Col style={SHRINKABLE}>
        <Row justifyContent="space-between">
          <Row flex="0 1 auto" style={SHRINKABLE}>
            {option.indent && <Spacer xSize={8} />}
            {icon && (
              <>
                <IconLeft>{icon}</IconLeft>
                <Spacer xSize={8} />
              </>
            )}
            <RowText>{label}</RowText>
          </Row>
          {rightEnd && (
            <>
              <Spacer axis="x" xSize={8} />
              <RowIconRight>{rightEnd}</RowIconRight>
            </>
          )}
        </Row>
        {(description || isLoadingDescription) && (
          <VirtualSelectOptionDescription
            description={description}
            isLoading={isLoadingDescription}
            className={virtualSelect({ icon: icon ? 'left' : 'default' })}
          />
        )}
      </Col>
    </RowLabel>
  );
};
