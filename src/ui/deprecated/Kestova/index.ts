/*
 * Gathers the kit in one default object, with a namespace for each family, as in
 * `KV.Toggles.TextToggle`.
 */
import * as Animation from './Animation';
import * as Buttons from './Buttons';
import * as Cards from './Cards';
import * as Colors from './Colors';
import * as Dropdowns from './Dropdowns';
import * as Elevations from './Elevations';
import * as Icons from './Icons';
import * as Inputs from './Inputs';
import { List } from './List';
import * as Scrollbar from './Scrollbar';
import { Separator } from './Separator';
import * as Tags from './Tags';
import * as Toggles from './Toggles';
import * as Typography from './Typography';

export { createTextColorCSS, Text } from './Text';

/**
 * `List` and `Separator` are components themselves, not namespaces. `Text` and
 * `createTextColorCSS` are not members and have to be imported by name.
 */
const KV = {
  Animation,
  Typography,
  /** @deprecated New styles take `ZEP` of ui/theme. */
  Colors,
  Icons,
  Tags,
  Buttons,
  Cards,
  Elevations,
  Toggles,
  Inputs,
  List,
  Separator,
  Dropdowns,
  Scrollbar,
};

export default KV;
