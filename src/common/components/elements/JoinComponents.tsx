import { Fragment, type ReactNode } from 'react';

type JoinComponentsProps = {
  components: readonly ReactNode[];
  separator?: string;
};

const JoinComponents = ({ components, separator = '/' }: JoinComponentsProps) =>
  components.map((component, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the items have nothing else to be told apart by
    <Fragment key={index}>
      {index > 0 && ` ${separator} `}
      <span>{component}</span>
    </Fragment>
  ));

export default JoinComponents;
