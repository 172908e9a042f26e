import { Fragment, type HTMLAttributes, type ReactNode, type Ref, useId } from 'react';
import { isLooselyEqual } from '@/ui/helpers/isLooselyEqual';
import { joinClasses } from '@/ui/helpers/joinClasses';
import { getLabel, isComponent, isEmpty, type ListOption, type ListRecord } from './ListOption';
import { list, separator, title as titleClass } from './list.css';
import { Row } from './Row';

interface ListProps<Option extends ListRecord>
  extends Omit<HTMLAttributes<HTMLDivElement>, 'onClick' | 'title'> {
  ref?: Ref<HTMLDivElement>;
  appearance?: 'mirl' | 'zorl';
  options?: readonly ListOption<Option>[];
  value?: unknown;
  minWidth?: string;
  title?: ReactNode;
  onClick?: (option: Option) => void;
  renderLabel?: (option: Option, isActive: boolean) => ReactNode;
}

const Separator = () => <hr className={separator} />;

const MenuList = <Option extends ListRecord>({
  appearance = 'mirl',
  options = [],
  value = null,
  minWidth,
  title,
  onClick,
  renderLabel,
  className,
  style,
  ...rest
}: ListProps<Option>) => {
  const titleId = useId();
  const drawn: ReactNode[] = [];
  let isSeparatorDue = false;

  const draw = (key: string, element: ReactNode) => {
    // Lines stand between rows only, one at a time, whatever rows turned out to be empty.
    if (isSeparatorDue && drawn.length > 0) drawn.push(<Separator key={`before ${key}`} />);
    isSeparatorDue = false;
    drawn.push(<Fragment key={key}>{element}</Fragment>);
  };

  options.forEach((option, index) => {
    if (option === Separator) {
      isSeparatorDue = true;
      return;
    }
    if (isComponent(option)) {
      const Component = option;
      draw(`component ${index}`, <Component />);
      return;
    }
    const isActive =
      option.selected === true ||
      (value !== null &&
        (isLooselyEqual(value, option.value) || isLooselyEqual(value, option.mode)));
    const label = renderLabel ? renderLabel(option, isActive) : getLabel(option);
    if (isEmpty(label)) return;
    const identity = option.key ?? option.value ?? label;
    draw(
      `row ${typeof identity === 'object' ? index : identity}`,
      <Row
        appearance={appearance}
        option={option}
        index={index}
        isChoice={value !== null || option.selected !== undefined}
        isActive={isActive}
        onClick={() => onClick?.(option)}
      >
        {label}
      </Row>,
    );
  });

  return (
    <div
      role="menu"
      aria-labelledby={title ? titleId : undefined}
      {...rest}
      className={joinClasses(className, list)}
      style={{ minWidth, ...style }}
    >
      {title && (
        <div id={titleId} className={titleClass}>
          {title}
        </div>
      )}
      {drawn}
    </div>
  );
};

/** The body of a menu; `List.Separator` among the options draws a line between two groups. */
export const List = Object.assign(MenuList, { Separator });
