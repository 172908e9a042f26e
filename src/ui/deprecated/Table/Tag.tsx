import type { ComponentProps, Ref } from 'react';
import { Link } from 'react-router';
import { stopPropagation } from '@/libs/web/events';
import { Tag as DesignTag } from '../Kestova/Tags/Tag';
import type { VisibleTag } from './TagEntry';

type TagProps = Pick<ComponentProps<typeof DesignTag>, 'appearance' | 'size' | 'color'> & {
  ref?: Ref<HTMLElement>;
  tag: VisibleTag;
  /** In pixels. */
  maxWidth?: number;
};

/** A tag that keeps clicks from the row or card that it stands on. */
export const Tag = ({ tag, color, maxWidth, ...rest }: TagProps) => {
  const record = typeof tag === 'string' ? { label: tag } : tag;
  const label = record.label || record.name;
  return (
    <DesignTag
      {...rest}
      color={record.color ? `#${record.color}` : color}
      data-label={label}
      // A click does nothing here unless the tag has something to do.
      style={{ maxWidth: maxWidth || undefined, cursor: record.onClick ? undefined : 'inherit' }}
      onClick={record.onClick ?? stopPropagation}
    >
      {record.to === undefined ? label : <Link to={record.to}>{label}</Link>}
    </DesignTag>
  );
};

export default Tag;
