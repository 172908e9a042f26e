import type { ComponentProps, CSSProperties } from 'react';
import { getBorderRadius } from '@/common/components/Schedule/Cell/MainCell/Item/helpers/getBorderRadius';
import { joinClasses } from '@/ui/helpers/joinClasses';
import * as css from './styles.css';

export { Z_INDEX } from './styles.css';

type DivProps = ComponentProps<'div'>;
type LogWrapperProps = { hours?: number | null };
type Ends = { rounded?: boolean; isStart?: boolean; isEnd?: boolean };

export const StyledLogWrapperMixin = ({ hours }: LogWrapperProps): CSSProperties => ({
  position: 'absolute',
  right: 3,
  bottom: hours != null && hours <= 0.5 ? 1 : 4,
  height: hours === 0.75 ? '100%' : 24,
  display: 'flex',
  flexDirection: 'row',
  alignItems: 'flex-end',
  paddingLeft: 5,
  fontWeight: 500,
});

/** What can be done with a card. */
export const LogButtonsWrapper = ({ hours, ...props }: LogWrapperProps & DivProps) => (
  <div {...props} className={css.logButtons} style={StyledLogWrapperMixin({ hours })} />
);

export const Box = ({ rounded, isStart, isEnd, className, style, ...props }: Ends & DivProps) => (
  <div
    {...props}
    className={joinClasses(css.box, className)}
    style={{ borderRadius: getBorderRadius(rounded && isStart, rounded && isEnd), ...style }}
  />
);

export const GhostBox = (props: Ends & DivProps) => <Box {...props} className={css.ghostBox} />;

export const BoxInner = ({ numRows, ...props }: { numRows: number } & DivProps) => (
  <div {...props} className={joinClasses(css.boxInner, numRows > 0 && css.inRows)} />
);

export const IconsContainerWrapper = (props: DivProps) => (
  <div {...props} className={css.iconsContainerWrapper} />
);

export const IconsContainer = (props: DivProps) => (
  <div {...props} className={css.iconsContainer} />
);

export const RightSide = ({ background, ...props }: { background?: string } & DivProps) => (
  <div {...props} style={{ [css.iconsBackgroundVar]: background } as CSSProperties} />
);

export const HourElement = (props: DivProps) => <div {...props} className={css.hourElement} />;
