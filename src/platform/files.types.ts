export interface FileLoad {
  url: string;
  /** Ends in "/"; made when it is missing. */
  folder: string;
  name: string;
  /** `total` is 0 or less while the length is not known. */
  onProgress: (received: number, total: number) => void;
}

export interface SharedFile {
  path: string;
  type: string;
  title: string;
}

/** A file on the phone. */
export interface KeptFile {
  name: string;
  /** In bytes. */
  size: number;
  /** In milliseconds. */
  time: number;
}
