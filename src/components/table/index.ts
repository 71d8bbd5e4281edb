export { useSidewaysOffset as useTableOffset } from '@/platform/sideways';
export { createTableColumn } from './createTableColumn';
export { Table } from './Table';
export { TableLabel } from './TableLabel';
export * from './tableProps';
