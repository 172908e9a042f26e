import { type ComponentProps, useRef, useState } from 'react';
import { useResizeObserver } from '@/libs/hooks/useResizeObserver';
import { Tag as DesignTag } from '../Kestova/Tags/Tag';
import { TextTooltip } from '../Tooltip/TextTooltip';
import { Tag } from './Tag';
import type { TagEntry } from './TagEntry';
import * as Styled from './tagStyles';
import { DEFAULT_WIDTH, useVisibleTags } from './useVisibleTags';

type StripProps = Pick<ComponentProps<typeof DesignTag>, 'appearance' | 'size'> & {
  tags: readonly TagEntry[];
  className?: string;
  /** Fills the room there is; else the strip counts on its usual width. */
  shouldResize?: boolean;
};

const Strip = ({
  tags,
  className = '',
  appearance = 'static',
  size = 'small',
  shouldResize = false,
}: StripProps) => {
  const strip = useRef<HTMLDivElement>(null);
  const [containerWidth, setContainerWidth] = useState(DEFAULT_WIDTH);
  useResizeObserver(strip, ({ contentRect }) => setContainerWidth(contentRect?.width ?? 0), {
    enabled: shouldResize,
  });
  const { visible, hidden } = useVisibleTags({ tags, containerWidth });

  const look = { appearance, size };
  return (
    <Styled.Tags ref={strip} className={className}>
      <Styled.TagsContainer>
        {visible.map((tag, index) => (
          <Tag
            // biome-ignore lint/suspicious/noArrayIndexKey: two tags may read the same
            key={index}
            {...look}
            tag={tag}
            maxWidth={typeof tag === 'string' ? undefined : tag.maxWidth}
          />
        ))}
        {hidden.length > 0 && (
          <TextTooltip
            placement="top"
            content={
              <Styled.MoreTags>
                {hidden.map((tag, index) => (
                  // biome-ignore lint/suspicious/noArrayIndexKey: as above
                  <Tag key={index} {...look} tag={tag} />
                ))}
              </Styled.MoreTags>
            }
          >
            <DesignTag {...look} style={{ cursor: 'inherit' }}>
              +{hidden.length}
            </DesignTag>
          </TextTooltip>
        )}
      </Styled.TagsContainer>
    </Styled.Tags>
  );
};

type TagsProps = Omit<StripProps, 'tags'> & { tags?: readonly TagEntry[] };

/** Tags in one line. What doesn't fit is counted at its end, and stands in a tooltip there. */
export const Tags = ({ tags, ...look }: TagsProps) =>
  // Without tags there is no strip, so that each one is measured from its first tag on.
  tags && tags.length > 0 && <Strip tags={tags} {...look} />;

export default Tags;
