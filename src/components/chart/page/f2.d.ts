/**
 * Types F2's core entry like the whole package, and its other `es` modules as `any`.
 */
declare module '@antv/f2/es/core' {
  export { Chart, Global } from '@antv/f2';
}
declare module '@antv/f2/es/*';
