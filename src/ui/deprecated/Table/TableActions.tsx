/*
 * Draws the bar above the table. With nothing selected it shows the owner's own actions; with a
 * selection in a wide enough window it shows the count, the actions for the selected rows and a
 * button to clear. It keeps no state and works everything out from the selection it is given.
 */
import type { ComponentType, ReactNode } from 'react';
import { t } from '@/libs/i18n/t';
import { prevent } from '@/libs/web/events';
import { Button } from '../Button';
import { Spacer } from '../Layout';
import * as Styled from './headerStyles';
import type { Selection } from './selection';

/** Narrower windows keep the owner's own actions in sight. */
const LEAST_WIDTH = 740;

export type MultiSelectAction = {
  /** Unique among the actions. */
  label: string;
  icon?: ComponentType;
  action: (keys: string[]) => void;
};

export type TableActionsProps = Pick<Selection, 'selected'> & {
  selectedCount: number;
  /**
   * The Clear button calls it too, then with at least one row selected.
   */
  onSelectAll: () => void;
  renderActions?: () => ReactNode;
  /**
   * Called in each render while the selection's actions show, so it should do no more than build
   * the list.
   */
  getMultiSelectActions?: (keys: string[]) => readonly MultiSelectAction[];
};

/** The owner's actions, or those on the selected rows. */
export const TableActions = ({
  selected,
  selectedCount,
  onSelectAll,
  renderActions,
  getMultiSelectActions,
}: TableActionsProps) => {
  // Exactly 740 pixels still counts as narrow. The width is read while rendering, so a resize
  // takes effect with the next render.
  const isSelecting = selectedCount > 0 && window.innerWidth > LEAST_WIDTH;
  // Object keys are strings: a row with the numeric key 7 reaches the actions as '7'.
  const keys = Object.keys(selected);

  return (
    <Styled.TableActions>
      {isSelecting && (
        <Styled.TableCountLabel>
          {t('8mILnH', '{count} selected', { count: selectedCount })}
        </Styled.TableCountLabel>
      )}
      {renderActions && (
        <Styled.TableActionsInner
          className="unselected-actions"
          style={{ display: isSelecting ? 'none' : undefined }}
        >
          {renderActions()}
        </Styled.TableActionsInner>
      )}
      {isSelecting && getMultiSelectActions && (
        <Styled.TableActionsInner className="selected-actions">
          {getMultiSelectActions(keys).map(({ label, icon, action }) => (
            <span key={label}>
              <Button
                size="small"
                icon={icon}
                onClick={(event) => {
                  prevent(event);
                  action(keys);
                }}
              >
                {label}
              </Button>
              <Spacer size={4} />
            </span>
          ))}
          <Button size="small" appearance="clear" onClick={onSelectAll}>
            {t('xCJdfg', 'Clear')}
          </Button>
        </Styled.TableActionsInner>
      )}
    </Styled.TableActions>
  );
};

export default TableActions;
