import { ask } from '@/services/ask';
import { ErpWebSite } from '@/services/constants';
import { ApiNext } from '@/services/endpoints';
import { fileUrl } from '@/services/files';
import { textOf } from '@/services/format';
import { recordsOf } from '@/services/rows';

/** What an upload of pictures of parts begins with. */
export const partPictures = 'uploader/uploader_stock_';

/** A picture of a part, and when it came from whom. */
export interface PictureTile {
  uri: string;
  PartNo: string;
  about: string;
}

/** The pictures of the parts whose numbers hold the text; all without one. */
export const GetStock_ImagesList = async (PartNo: string): Promise<PictureTile[]> =>
  recordsOf(await ask(ApiNext.Stock_Images, { query: { PartNo } })).map((row) => ({
    uri: fileUrl(ErpWebSite, textOf(row.file)),
    PartNo: textOf(row.PartNo),
    about: `${textOf(row.CreateTime)}(${textOf(row.UserId)})`,
  }));
