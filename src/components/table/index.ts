export { useSidewaysOffset as useTableOffset } from '@/platform/sideways';
export * from './cells';
export {
  amountsOfLines,
  createTableColumn,
  ownColumns,
  withOwnColumns,
  type CellsByKey,
} from './createTableColumn';
export { PagedTable } from './PagedTable';
export { ScrolledTable } from './ScrolledTable';
export { Table } from './Table';
export { TableLabel } from './TableLabel';
export * from './tableProps';
export { useServerColumns } from './useServerColumns';
export { useTable } from './useTable';
