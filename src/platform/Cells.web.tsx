import type { CSSProperties } from 'react';
import type { CellsProps } from './Cells';

const gap = 10;

export function Cells({ columns, contents, minHeight, inset, color, frozenAt, titles }: CellsProps) {
  const style: CSSProperties = {
    ...styles.cells,
    gridTemplateColumns: columns.map(({ width }) => `${width - gap}px`).join(' '),
    minHeight,
    paddingBlock: inset,
    ...(frozenAt && styles.frozen),
    ...(color && { backgroundImage: `linear-gradient(${color} 0 0)` }),
  };
  return (
    <div style={style}>
      {contents.map((content, column) => {
        const { align } = columns[column];
        return (
          <div
            key={column}
            role={titles ? 'columnheader' : 'cell'}
            style={align === 'flex-start' ? undefined : alignments[align]}
          >
            {content}
          </div>
        );
      })}
    </div>
  );
}

const alignments = {
  center: { justifySelf: 'center', textAlign: 'center' },
  'flex-end': { justifySelf: 'end', textAlign: 'right' },
} satisfies Record<string, CSSProperties>;

const styles = {
  cells: {
    display: 'grid',
    alignItems: 'center',
    columnGap: gap,
    boxSizing: 'border-box',
    paddingLeft: gap,
    fontSize: 14,
    fontVariantNumeric: 'tabular-nums',
    overflowWrap: 'anywhere',
  },
  frozen: { position: 'sticky', left: 0, zIndex: 1, backgroundColor: '#fff' },
} satisfies Record<string, CSSProperties>;
