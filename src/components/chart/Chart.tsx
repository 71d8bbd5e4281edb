import { useIsFocused } from '@react-navigation/native';
import { memo, useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { AppState, StyleSheet, View } from 'react-native';
import { EmptyState } from '@/components/ui/EmptyState';
import { Text } from '@/components/ui/Text';
import { AppColor, edge } from '@/components/ui/theme';
import { Waiting } from '@/components/ui/Waiting';
import { moment } from '@/components/useLate';
import { OwnPage, type OwnPageHandle } from '@/platform/OwnPage';
import type { ChartRow, F2ChartConfig } from './config';
import { describe, figureOf } from './description';
import { drawingOf, without, type Drawing } from './drawing';
import { Legend } from './Legend';
import { readMessage } from './messages';

export interface ChartProps {
  chart: F2ChartConfig;
  /** Absent while they are on their way: the chart's page loads meanwhile. New ones start with every series shown. */
  rows?: readonly ChartRow[];
  /** Of the legend and the chart. */
  height?: number;
}

/** A chart of these rows. */
export function Chart({ chart, rows, height = 280 }: ChartProps) {
  const [hidden, setHidden] = useState<string[]>([]);
  const [shown, setShown] = useState(rows);
  if (shown !== rows) {
    setShown(rows);
    setHidden([]);
  }
  const { drawing, legend } = useMemo(() => drawingOf(chart, rows ?? []), [chart, rows]);
  const visible = useMemo(() => without(hidden, drawing), [hidden, drawing]);

  const [touched, setTouched] = useState<number | null>(null);
  const drawn = visible.line ? [...visible.series, visible.line] : visible.series;
  const figures =
    touched === null
      ? undefined
      : Object.fromEntries(drawn.map(({ name, values }) => [name, figureOf(values[touched])]));

  if (rows?.length === 0)
    return (
      <View style={{ height }}>
        <EmptyState text="暂无数据。" />
      </View>
    );
  return (
    <View style={{ height }}>
      {legend.length > 0 && (
        <Legend entries={legend} hidden={hidden} onChange={setHidden} figures={figures} />
      )}
      <Canvas drawing={rows && visible} onTouch={setTouched} />
      {legend.length === 0 && figures && (
        <Text kind="note" tone="plain" strong style={styles.figure}>
          {Object.values(figures).join('  ')}
        </Text>
      )}
    </View>
  );
}

let loaded: string | undefined;
const loadPage = async () => (loaded ??= (await import('./chartPage')).default);
/** Gives the page if it is there, and has it loaded while everything around the chart is still being drawn. */
function pageSoFar() {
  loadPage().catch(() => undefined);
  return loaded;
}

/** A slow phone takes a few seconds when several charts start at once. */
const patience = 20_000;

interface CanvasProps {
  drawing?: Drawing;
  onTouch: (place: number | null) => void;
}

/** The page that draws. It gets the newest drawing as soon as it can take one, and again whenever it has started anew. */
const Canvas = memo(function Canvas({ drawing, onTouch }: CanvasProps) {
  const page = useRef<OwnPageHandle>(null);
  const [html, setHtml] = useState(pageSoFar);
  const [starts, setStarts] = useState(0);
  const [failed, setFailed] = useState(false);
  const fail = useCallback(() => setFailed(true), []);

  const isWaiting = starts === 0 && !failed;
  useEffect(() => {
    if (!isWaiting) return;
    let open = true;
    loadPage().then((text) => open && setHtml(text), fail);
    return () => {
      open = false;
    };
  }, [isWaiting, fail]);
  // Phones start it only when it can be seen.
  const inFront = useIsFocused();
  useEffect(() => {
    if (!isWaiting || !inFront) return;
    let timer = setTimeout(fail, patience);
    const watch = AppState.addEventListener('change', (state) => {
      clearTimeout(timer);
      if (state === 'active') timer = setTimeout(fail, patience);
    });
    return () => {
      clearTimeout(timer);
      watch.remove();
    };
  }, [isWaiting, inFront, fail]);

  const text = useMemo(() => drawing && JSON.stringify(drawing), [drawing]);
  useEffect(() => {
    if (starts > 0 && text) page.current?.tell(text);
    if (starts === 0 || text) return;
    // What stands there is another chart's. It goes when the sign of waiting comes: a quick answer takes its place at once.
    const timer = setTimeout(() => page.current?.tell('null'), moment);
    return () => clearTimeout(timer);
  }, [starts, text]);

  const hear = useCallback(
    (said: string) => {
      const message = readMessage(said);
      if (message?.event === 'ready') setStarts((times) => times + 1);
      if (message?.event === 'failed') fail();
      if (message?.event === 'touched') onTouch(message.place);
    },
    [fail, onTouch],
  );

  const retry = () => {
    setStarts(0);
    setFailed(false);
  };
  if (failed) return <EmptyState onPress={retry} />;
  return (
    <View accessible role="img" aria-label={drawing && describe(drawing)} style={styles.canvas}>
      {html && <OwnPage ref={page} html={html} onMessage={hear} onFailure={fail} />}
      {(isWaiting || !drawing) && (
        <View style={StyleSheet.absoluteFill}>
          <Waiting />
        </View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  canvas: { flex: 1 },
  figure: {
    position: 'absolute',
    top: 0,
    right: edge.inside,
    backgroundColor: AppColor.ColorW,
  },
});
