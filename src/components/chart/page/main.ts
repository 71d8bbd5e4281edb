/*
 * Runs the chart page: it takes drawings from the app as JSON, draws each on a new canvas and
 * tells the app how that went and which place is touched. `drawing`, `chart` and `touched` are
 * shared by the handlers, and `show` resets them all. F2's core has no shapes of its own, so the
 * bare imports must bring in what `draw` uses. "ready" is told last, when a drawing can already be
 * heard.
 */
import { Chart, Global } from '@antv/f2/es/core';
import '@antv/f2/es/component/axis/circle';
import '@antv/f2/es/coord/polar';
import '@antv/f2/es/geom/adjust/dodge';
import '@antv/f2/es/geom/adjust/stack';
import '@antv/f2/es/geom/area';
import '@antv/f2/es/geom/interval';
import '@antv/f2/es/geom/line';
import '@antv/f2/es/geom/point';
import * as pieLabels from '@antv/f2/es/plugin/pie-label';
import { hearApp, tellApp } from '@/platform/insideOwnPage';
import type { Drawing } from '../drawing';
import type { PageMessage } from '../messages';
import { draw, type DrawnChart } from './draw';

// The ring's `pieLabel` comes from this plugin.
Chart.plugins.register([pieLabels as object]);
Global.fontFamily = getComputedStyle(document.body).fontFamily;

const tell = (message: PageMessage) => tellApp(JSON.stringify(message));

const byId = (id: string) => document.getElementById(id)!;
const mark = byId('touched');
const name = byId('name');
const middle = byId('middle');

let drawing: Drawing | null = null;
let chart: DrawnChart | undefined;

/** Without a drawing, nothing. */
function show(next: Drawing | null, chosen?: string) {
  // Kept even if it can't be drawn yet, because the resize handler draws what is stored here.
  drawing = next;
  leave();
  middle.textContent = '';
  // Behind another tab there is no room. It comes with a change of size.
  if (next && window.innerWidth === 0) return;
  try {
    // A chart (@antv/f2 3.8.13) never lets go of its canvas.
    chart?.destroy();
    const canvas = document.createElement('canvas');
    document.querySelector('canvas')!.replaceWith(canvas);
    chart = next ? draw(canvas, next, chosen) : undefined;
    // Told for null as well, once the empty canvas is in place.
    tell({ event: 'drawn' });
  } catch {
    // The failed chart must not be asked for records or destroyed later.
    chart = undefined;
    tell({ event: 'failed' });
  }
}

/** What stands at a point of the chart. */
function under(x: number, y: number) {
  const [record] = (chart?.getSnapRecords({ x, y }) ?? []) as {
    _origin: { x: string; series: string };
    x: number;
  }[];
  return record;
}

let touched: number | null = null;
let leaving = 0;

function leave() {
  // Keeps the app from hearing more than one null for each touch.
  if (touched === null) return;
  touched = null;
  mark.hidden = name.hidden = true;
  tell({ event: 'touched', place: null });
}

function touch({ offsetX, offsetY }: PointerEvent) {
  // A new touch within the 1.5 seconds would otherwise lose its mark to the old timer.
  clearTimeout(leaving);
  if (!chart || !drawing || drawing.kind === 'ring') return;
  const found = under(offsetX, offsetY);
  if (!found) return leave();
  const place = Number(found._origin.x);
  // Moves come in quick succession; the app hears only of a change of place.
  if (place === touched) return;
  touched = place;
  if (drawing.kind !== 'radar') markPlace(place, drawing);
  tell({ event: 'touched', place });
}

/** Shows which place is meant, and its whole name. */
function markPlace(place: number, { kind, labels }: Drawing) {
  const { tl, br } = chart!.get('plotRange' as never) as {
    tl: { x: number; y: number };
    br: { x: number; y: number };
  };
  // Only `x` is used; the zeros merely complete the record.
  const { x } = chart!.getPosition({ x: String(place), y: 0, line: 0 } as never);
  const width = kind === 'bars' ? (br.x - tl.x) / labels.length : 1;
  mark.className = kind === 'bars' ? 'band' : 'line';
  // Must come before the name is measured: a hidden element has an `offsetWidth` of 0.
  mark.hidden = name.hidden = false;
  Object.assign(mark.style, {
    left: `${x}px`,
    top: `${tl.y}px`,
    width: `${width}px`,
    height: `${br.y - tl.y}px`,
  });
  name.textContent = labels[place];
  const half = name.offsetWidth / 2;
  // Keeps the name inside the window. At 380 wide, a name of 100 around x = 370 would begin at 320
  // and is moved to 280.
  name.style.left = `${Math.min(Math.max(x - half, 0), window.innerWidth - 2 * half)}px`;
}

/** A tapped slice stands out, and the middle of the ring says what it is. */
function choose({ offsetX, offsetY }: MouseEvent) {
  if (drawing?.kind !== 'ring') return;
  const slice = under(offsetX, offsetY)?._origin.series;
  // Redraws the ring with the others paler and empties the middle, so the name is added
  // afterwards. A tap beside the slices gives undefined and ends the choice.
  show(drawing, slice);
  const chosen = slice && drawing.series[Number(slice)];
  if (!chosen) return;
  const figure = document.createElement('b');
  figure.textContent = String(chosen.values[0]);
  middle.append(chosen.name, figure);
}

const page = document.documentElement;
page.addEventListener('pointerdown', touch);
page.addEventListener('pointermove', touch);
page.addEventListener('pointercancel', leave);
// The figures can still be read when the finger no longer hides the chart.
page.addEventListener('pointerup', () => (leaving = window.setTimeout(leave, 1500)));
// A finger also "leaves" when it is lifted, which would cut the delay after `pointerup` short.
page.addEventListener('pointerleave', ({ pointerType }) => pointerType === 'mouse' && leave());
page.addEventListener('click', choose);
window.addEventListener('resize', () => drawing && show(drawing));

hearApp((text) => show(JSON.parse(text)));
tell({ event: 'ready' });
