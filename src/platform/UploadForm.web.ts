/** A multipart body that takes picked files by their address, which is one of the page's own. */
export class UploadForm extends FormData {
  hasFiles = false;

  /** The part declares the type that the server expects of every file, whatever it holds. */
  async appendFile(field: string, uri: string, name: string): Promise<void> {
    const content = await (await fetch(uri)).blob();
    this.append(field, new File([content], name, { type: 'multipart/form-data' }));
    this.hasFiles = true;
  }
}

/** What tells one form from another. */
export const contentOf = (form: FormData): unknown =>
  [...form].map(([field, value]) => [field, typeof value === 'string' ? value : [value.name, value.size]]);
