import { Button } from '@/ui/components/Button/Button';
import { Popover, type PopoverProps } from '@/ui/deprecated/Tooltip/Popover';
import { TooltipWithHintAndMenu } from '@/ui/deprecated/Tooltip/TooltipWithHintAndMenu';
import type { Entry } from '../Entry';

const menu = (
  <div style={{ display: 'grid', width: 176, padding: 6 }}>
    {['Preferences', 'Switch teams', 'About'].map((text) => (
      <Button key={text} appearance="clear-mirl">
        {text}
      </Button>
    ))}
  </div>
);

const Open = ({ height = 0, ...rest }: Partial<PopoverProps> & { height?: number }) => (
  <div style={{ minWidth: 400, height }}>
    <Popover
      open
      placement="right-start"
      distance={4}
      content="Nothing is planned"
      onOpenAutoFocus={(event) => event.preventDefault()}
      {...rest}
    >
      <Button appearance="secondary-mirl">Today</Button>
    </Popover>
  </div>
);

export default {
  title: 'Popover',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    plain: <Open height={40} />,
    'task-chain': <Open height={56} className="task-chain" />,
    menu: <Open height={136} className="menu" arrow={false} content={menu} />,
    datepicker: <Open height={64} className="menu datepicker" arrow={false} />,
    'in use': (
      <>
        <Popover
          className="menu"
          placement="bottom-start"
          distance={4}
          arrow={false}
          content={menu}
        >
          <Button appearance="secondary-mirl">Menu</Button>
        </Popover>
        <Popover modal content={menu}>
          <Button appearance="secondary-mirl">Modal</Button>
        </Popover>
        <TooltipWithHintAndMenu
          hint="More for this task"
          menu={() => menu}
          distance={4}
          menuProps={{ placement: 'bottom-end', arrow: false }}
        >
          {(_isMenuShown, _showMenu, _hideMenu, toggleMenu) => (
            <Button appearance="secondary-mirl" onClick={toggleMenu}>
              Hint and menu
            </Button>
          )}
        </TooltipWithHintAndMenu>
      </>
    ),
  },
} satisfies Entry;
