import type { CSSProperties } from 'react';
import type { CellRowProps, CellsProps } from './Cells';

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
            style={{
              ...(titles && (typeof content === 'string' ? styles.title : styles.titleButton)),
              ...(align !== 'flex-start' && alignments[align]),
            }}
          >
            {content}
          </div>
        );
      })}
    </div>
  );
}

/** Marking a text is no tap. */
const isTap = () => getSelection()?.isCollapsed !== false;

export const CellRow = ({ color, line, onPress, frozen, children }: CellRowProps) => (
  <div
    role="row"
    tabIndex={onPress && 0}
    onKeyDown={(event) => event.key === 'Enter' && event.target === event.currentTarget && onPress?.()}
    style={{ ...styles.row, backgroundColor: color, borderBottom: `1px solid ${line}` }}
  >
    {frozen}
    <div onClick={onPress && (() => isTap() && onPress())} style={onPress ? styles.press : styles.rest}>
      {children}
    </div>
  </div>
);

const alignments = {
  center: { justifySelf: 'center', textAlign: 'center' },
  'flex-end': { justifySelf: 'end', textAlign: 'right' },
} satisfies Record<string, CSSProperties>;

const styles = {
  row: { display: 'flex' },
  rest: { display: 'flex', flexGrow: 1 },
  press: { display: 'flex', flexGrow: 1, cursor: 'pointer' },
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
  /** Cuts off what is too long: it would lie over the next title. */
  title: {
    overflow: 'hidden',
    minWidth: 0,
    maxWidth: '100%',
    fontSize: 13,
    textOverflow: 'ellipsis',
    whiteSpace: 'nowrap',
    color: '#737373',
  },
  titleButton: { display: 'flex', minWidth: 0, maxWidth: '100%' },
  frozen: { position: 'sticky', left: 0, zIndex: 1, backgroundColor: '#fff' },
} satisfies Record<string, CSSProperties>;
