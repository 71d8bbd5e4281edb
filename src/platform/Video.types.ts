export interface VideoProps {
  uri: string;
  /** Play it where it is drawn, and once, also where the system has a full-screen player. */
  inline?: boolean;
  /** The system's own player was closed. */
  onClose?: () => void;
  onError: () => void;
}
