import { View } from 'react-native';
import type { ReactNode } from 'react';
import { blockRows, useNearRows } from './nearRows';

/** More than two screens show. Up to these, mounting all costs less than keeping few of them. */
const many = 40;

/** Rows one below the other in a page that scrolls. Of many, only those near the window are mounted. */
export const LongColumn = ({ rows }: { rows: readonly ReactNode[] }) =>
  rows.length > many ? <NearRows rows={rows} /> : rows;

function NearRows({ rows }: { rows: readonly ReactNode[] }) {
  const { body, first, last, above, below } = useNearRows(rows.length, 60, 3);
  const blocks = [];
  for (let block = first; block <= last; block++) {
    blocks.push(<View key={block}>{rows.slice(block * blockRows, (block + 1) * blockRows)}</View>);
  }
  return (
    <View ref={body}>
      <View style={{ height: above }} />
      {blocks}
      <View style={{ height: below }} />
    </View>
  );
}
