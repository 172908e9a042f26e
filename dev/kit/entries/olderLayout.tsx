/*
 * Shows the older flex boxes, spacers and loader, using small tinted day labels as content so that
 * the gaps and directions can be seen.
 */
import { Col, Flex, Row, Spacer } from '@/ui/deprecated/Layout';
import Loader from '@/ui/deprecated/Loader';
import { ZEP } from '@/ui/theme';
import type { Entry } from '../Entry';

const Part = ({ children }: { children: string }) => (
  <span style={{ padding: '4px 8px', borderRadius: 5, background: ZEP.Color.Background.Default }}>
    {children}
  </span>
);

/**
 * The same three elements serve Flex, Row and Col. React elements are mere descriptions, so each
 * use mounts its own copies.
 */
const parts = ['Mon', 'Tue', 'Wed'].map((day) => <Part key={day}>{day}</Part>);

export default {
  title: 'Layout boxes and loader',
  group: 'Older kit',
  isAlwaysLight: true,
  states: {
    Flex: <Flex justifyContent="space-between">{parts}</Flex>,
    Row: <Row height={48}>{parts}</Row>,
    Col: <Col height={96}>{parts}</Col>,
    Spacer: (
      <Row>
        <Part>Mon</Part>
        <Spacer xSize={16} />
        <Part>Tue</Part>
        <Spacer axis="x" />
        <Part>Wed</Part>
      </Row>
    ),
    Loader: [
      <Loader key="plain" />,
      <span key="words">
        Saving <Loader style={{ marginLeft: 4 }} />
      </span>,
    ],
  },
} satisfies Entry;
