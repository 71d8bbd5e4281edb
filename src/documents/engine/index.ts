/** The words in which document types are defined. */
export * from '@/components/list/filters/presets';
export * from '@/components/list/filters/toggles';
export * from './columns';
export * as criteria from './criteria';
export { defineDocument, defineList } from './defineDocument';
export * from './fields';
