export interface FrameProps {
  uri: string;
  title?: string;
  width: number;
  height: number;
}
