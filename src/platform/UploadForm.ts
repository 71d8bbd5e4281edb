import { Platform } from 'react-native';

interface Part {
  name?: string;
  fieldName: string;
  headers: Record<string, string>;
}

/** What React Native's own form has beyond a browser's. */
const NativeForm = FormData as unknown as new () => FormData & { getParts(): Part[] };

/** A multipart body that takes picked files by their address. */
export class UploadForm extends NativeForm {
  hasFiles = false;

  /** The part declares the type that the server expects of every file, whatever it holds. */
  async appendFile(field: string, uri: string, name: string): Promise<void> {
    const path = Platform.OS === 'ios' ? uri.replace('file://', '') : uri;
    const file = { uri: path, name, type: 'multipart/form-data' };
    this.append(field, file as unknown as Blob);
    this.hasFiles = true;
  }

  /**
   * The network layer reads the body here. File names would come percent-encoded (react-native 0.88.2), and the server
   * keeps them so.
   */
  getParts() {
    return super.getParts().map((part) => {
      if (part.name === undefined) return part;
      const name = part.name.replace(/[\r\n"]/g, encodeURIComponent);
      const disposition = `form-data; name="${part.fieldName}"; filename="${name}"`;
      return { ...part, headers: { ...part.headers, 'content-disposition': disposition } };
    });
  }
}

/** What tells one form from another; React Native's keeps its parts as plain data. */
export const contentOf = (form: FormData): unknown => form;
