import type { ReactNode } from 'react';
import { getNumRows } from '@/common/components/Schedule/Cell/MainCell/Item/box/getNumRows';
import { getTextElements } from '@/common/components/Schedule/Cell/MainCell/Item/box/getTextElements';
import type { CellItemOf } from '@/common/dunavo/types/cell';
import type { CompanyClock } from '@/common/lib/time/timeFormatPreference';
import { showCutLine } from '@/page/lib/showCutLine';
import Icons from '@/ui/deprecated/Icons';
import type { CardColors } from './getBackgroundAndColor';
import { isLockedItem } from './isLockedItem';
import { BoxInner, HourElement, IconsContainer, IconsContainerWrapper, RightSide } from './styles';

type BoxContent = {
  /** Of the element. */
  id?: string;
  item: CellItemOf<'loggedTime'>;
  hourHeight: number;
  suvSingleDay?: string | null;
  reduxData: Parameters<typeof getTextElements>[3];
  companyPrefs?: CompanyClock;
  colors: CardColors;
  hoursLabel: ReactNode;
};

const MARK_SIZE = 15;

/** What a card's box says. */
export const getBoxInner = ({
  id,
  item,
  hourHeight,
  suvSingleDay,
  reduxData,
  companyPrefs,
  colors: { background, color },
  hoursLabel,
}: BoxContent) => {
  const { entity } = item;
  const numRows = getNumRows(entity, hourHeight);
  const isLocked = isLockedItem(item);
  const look = { color, size: MARK_SIZE };
  return (
    <BoxInner id={id} numRows={numRows} onPointerOver={showCutLine}>
      {getTextElements(
        entity,
        numRows,
        0,
        reduxData,
        companyPrefs,
        suvSingleDay,
        false,
        undefined,
        true,
      )}
      <RightSide background={background}>
        {(entity.notes || isLocked) && (
          <IconsContainerWrapper>
            <IconsContainer>
              {entity.notes && <Icons.DunavoNotes {...look} />}
              {isLocked && <Icons.LockOutline {...look} />}
            </IconsContainer>
          </IconsContainerWrapper>
        )}
        <HourElement>{hoursLabel}</HourElement>
      </RightSide>
    </BoxInner>
  );
};
