export { useSidewaysOffset as useTableOffset } from '@/platform/sideways';
export * from './cells';
export { createTableColumn, type CellsByKey } from './createTableColumn';
export { Table } from './Table';
export { TableLabel } from './TableLabel';
export * from './tableProps';
