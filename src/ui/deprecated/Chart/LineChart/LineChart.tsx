/*
 * Draws a line chart with D3 into a container that React renders empty, and handles pointing at
 * its days. On mounting, `renderSvg` refines the ticks, builds the scales, and then adds axes,
 * lines, grid, hover surface, guides and tooltips in turn. From then on a pointer move is turned
 * into the index of the nearest day, which `setActiveIndex` shows by changing opacities directly
 * in the SVG. State holds only that index, and changing it renders nothing anew. Unmounting
 * destroys both sets of tooltips.
 */
import { select } from 'd3-selection';
import { shallowEqual } from 'fast-equals';
import { Component, createRef, type ReactElement } from 'react';
import { withTheme } from 'styled-components';
import {
  createSharedTooltips,
  hideAllTooltips,
  type SharedTooltips,
} from '../createSharedTooltips';
import { getLabelRoom } from '../keepLabelsApart';
import { createDropShadowFilter, type Drawing } from '../patterns';
import { getAmounts } from './amounts';
import { drawGrid, drawTimeAxis, drawValueAxis } from './drawAxes';
import { drawDayMarkers } from './drawDayMarkers';
import { drawGuides } from './drawGuides';
import { drawLines } from './drawLines';
import { drawReferenceLine } from './drawReferenceLine';
import { getLineGroups } from './getLineGroups';
import { getNearestIndex } from './getNearestIndex';
import { getScales } from './getScales';
import { LineChartContainer } from './LineChartContainer';
import type { Datapoint, LineChartData, LineChartProps } from './LineChartProps';
import { HEIGHT, MARGIN, PLOT_HEIGHT } from './plotSize';
import { refineTicks } from './refineTicks';

/**
 * Null while no day is pointed at.
 */
type LineChartState = { activeIndex: number | null };

/** Is drawn once, as it mounts: for other data or another width, mount another one. */
export class LineChart extends Component<LineChartProps, LineChartState> {
  override state: LineChartState = { activeIndex: null };

  private readonly container = createRef<HTMLDivElement>();
  /**
   * Once set, it also keeps `renderSvg` from drawing a second time.
   */
  private filteredDatapoints: Datapoint[] | undefined;
  /**
   * Keys of the days that already have their tooltip circle.
   */
  private readonly tooltipDays = new Set<string>();
  private readonly tooltipCircles = new Map<string, Element>();
  private pointTooltips: SharedTooltips | undefined;
  private dayTooltips: SharedTooltips | undefined;

  override componentDidMount() {
    this.renderSvg();
  }

  /**
   * Leaves the state out, so a new active index costs no render; the callback of `setState` runs
   * all the same.
   */
  override shouldComponentUpdate(nextProps: LineChartProps) {
    return !shallowEqual(this.props, nextProps);
  }

  override componentWillUnmount() {
    this.pointTooltips?.destroy();
    this.dayTooltips?.destroy();
  }

  getWidth() {
    return this.props.width - MARGIN.left - MARGIN.right;
  }

  /** The days that can be pointed at, once they are drawn. */
  getFilteredDatapoints() {
    return this.filteredDatapoints;
  }

  /** Asked for each circle in turn: says yes to the first at the top of its day. */
  shouldRenderTooltip(datapoint: Datapoint, value: number | string) {
    const { key } = datapoint;
    // For the values 1 and 9 only the circle at 9 passes; for 5 and 5 the first does, and the
    // day's key then turns the second away. Asking again about the same circle therefore gives
    // another answer.
    if (this.tooltipDays.has(key) || Number(value) !== Math.max(...getAmounts(datapoint)))
      return false;
    this.tooltipDays.add(key);
    return true;
  }

  setActiveIndex(activeIndex: number | null) {
    let previous: number | null = null;
    // The previous index is read inside the updater, because `this.state` may lag behind when
    // several updates are queued. The callback dims the old day before it shows the new one.
    this.setState(
      (state) => {
        previous = state.activeIndex;
        return { activeIndex };
      },
      () => {
        if (previous === activeIndex) return;
        this.setOpacity(previous, 0);
        this.setOpacity(activeIndex, 1);
      },
    );
  }

  private setOpacity(index: number | null, opacity: number) {
    // A null index makes selectors such as `.circle-null`, which match nothing, so no case of its
    // own is needed.
    select(this.container.current)
      .selectAll(`.circle-${index}, .line-vertical-${index}`)
      .style('opacity', opacity);
  }

  override render() {
    return <LineChartContainer ref={this.container} />;
  }

  renderSvg() {
    const { data, unit, weekStart, forecast, color, highlights, width } = this.props;
    const { xTickFormat, yTickFormat, xMaxTicks, PointTooltip, referenceLine } = data;
    const [first] = data.datapoints ?? [];
    if (!data.datapoints || !first || !this.container.current || this.filteredDatapoints) return;

    const plotWidth = this.getWidth();
    // The first day decides for all how many lines there are; without `values` there is one.
    const lineCount = first.values?.length ?? 1;
    const labelRoom = getLabelRoom(data.datapoints.map(({ date }) => xTickFormat(date)));
    const options = {
      allDps: data.datapoints,
      unit,
      xMaxTicks,
      weekStart,
      hasLoggedTime: forecast || lineCount > 1,
    };
    const { datapoints, xTicks, isSinglePoint } = refineTicks(options);
    // As many labels as fit side by side: 170 px with 60 px for each give 2. At least one is asked
    // for, however narrow the plot.
    const mostLabels = Math.max(1, Math.min(xMaxTicks, Math.floor(plotWidth / labelRoom)));
    const fewerTicks = refineTicks({ ...options, xMaxTicks: mostLabels }).xTicks;
    // Set before the drawing starts, with the added neighbours of a single day included.
    this.filteredDatapoints = datapoints;
    // The neighbours of a single day only widen the axis; the lines and the pointer get the day in
    // the middle.
    const points = isSinglePoint ? datapoints.slice(1, 2) : datapoints;

    // NaN stands for no reference line, and a value that isn't a number ends up the same way; the
    // check below then skips the line.
    const reference = referenceLine ? Number(referenceLine.value) : Number.NaN;
    const { x, y, valueTicks } = getScales({ datapoints, reference, plotWidth });

    // Moved in by the margins, so that whatever is drawn into it counts from the plot's upper left
    // corner.
    const plot: Drawing = select(this.container.current)
      .append('svg')
      .attr('width', width)
      .attr('height', HEIGHT)
      .append('g')
      .attr('transform', `translate(${MARGIN.left},${MARGIN.top})`);

    drawTimeAxis(plot, x, { datapoints, xTicks, fewerTicks, xTickFormat, labelRoom });
    drawValueAxis(plot, y, { ticks: valueTicks, yTickFormat });
    drawLines(plot, {
      x,
      y,
      groups: getLineGroups({ count: lineCount, forecast, color }),
      datapoints,
      points,
      shouldRenderTooltip: (datapoint, value) => this.shouldRenderTooltip(datapoint, value),
    });
    drawGrid(plot, y, { ticks: valueTicks, plotWidth });
    if (referenceLine && !Number.isNaN(reference)) {
      drawReferenceLine(plot, { y: y(reference), plotWidth, text: referenceLine.text });
    }
    createDropShadowFilter(plot);
    // The distance in pixels becomes a time on the axis, and the nearest of `points` is taken. The
    // index must come from `points`, not `datapoints`, to match the drawn circles.
    this.addHoverSurface(plot, (distance) => {
      const index = getNearestIndex(points, x.invert(distance));
      this.pointAt(index, points[index]);
    });
    if (first.values) {
      const [bottom = 0, top = 0] = [valueTicks[0], valueTicks.at(-1)];
      drawGuides(plot, { x, y, points, bottom, top });
    }
    // Has to follow `drawLines`, whose circles it looks up by their class.
    this.addPointTooltips(plot, PointTooltip);
    this.dayTooltips = drawDayMarkers(plot, { x, datapoints, highlights, plotWidth });
  }

  private addHoverSurface(plot: Drawing, pointAt: (distance: number) => void) {
    const surface = plot
      .append('rect')
      .attr('class', 'overlay')
      .attr('width', this.getWidth())
      .attr('height', PLOT_HEIGHT);
    // Measured anew at each move, since scrolling or a changed layout shifts the surface.
    const getLeft = () => surface.node()?.getBoundingClientRect().left ?? 0;
    // A tap moves only the mouse.
    surface
      .on('pointermove mousemove', ({ clientX }: MouseEvent) => pointAt(clientX - getLeft()))
      .on('pointerout mouseout', () => this.pointAtNothing());
  }

  private addPointTooltips(plot: Drawing, PointTooltip: LineChartData['PointTooltip']) {
    const circles = plot.selectAll<SVGCircleElement, Datapoint>('.data-circle-tooltip');
    const tooltips = new Map<Element, ReactElement>();
    for (const circle of circles) {
      // The day that D3 bound to the circle when it was drawn.
      const data = select<Element, Datapoint>(circle).datum();
      this.tooltipCircles.set(data.key, circle);
      tooltips.set(circle, <PointTooltip data={data} />);
    }
    this.pointTooltips = createSharedTooltips(tooltips, { delay: 75, placement: 'top' });
  }

  private pointAt(index: number, datapoint?: Datapoint) {
    // Moves within the reach of the same day end here, so its tooltip isn't entered again.
    if (index === this.state.activeIndex) return;
    this.setActiveIndex(index);
    // Over a day without one, the last tooltip stays.
    const circle = this.tooltipCircles.get(datapoint?.key ?? '');
    if (circle) this.pointTooltips?.enter(circle);
  }

  private pointAtNothing() {
    this.pointTooltips?.leave();
    this.setActiveIndex(null);
    hideAllTooltips();
  }
}

export default withTheme(LineChart);
