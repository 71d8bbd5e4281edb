import { ask } from '@/services/ask';
import { ErpWebSite } from '@/services/constants';
import { fileUrl } from '@/services/files';
import { textOf } from '@/services/format';
import { rowsOf } from '@/services/rows';

/** What an upload of pictures of parts begins with. */
export const partPictures = 'uploader/uploader_stock_';

/** A picture of a part, and when it came from whom. */
export interface PictureTile {
  uri: string;
  PartNo: string;
  about: string;
}

const picturesFrom =
  (path: string) =>
  async (PartNo: string): Promise<PictureTile[]> =>
    rowsOf(await ask(path, { query: { PartNo } })).map((row) => ({
      uri: fileUrl(ErpWebSite, textOf(row.file)),
      PartNo: textOf(row.PartNo),
      about: `${textOf(row.CreateTime)}(${textOf(row.UserId)})`,
    }));

/** The pictures of the parts whose numbers hold the text; all without one. */
export const GetStock_ImagesList = picturesFrom('stock/stock_image_ori.ashx?action=List');

const search = 'search/stock_image_ori.ashx?action=';
const GetStockImgFour = picturesFrom(`${search}List`);

/** The first of those pictures, and how many there are. They show without their number, too. */
export async function searchPictures(PartNo: string) {
  const pictures = await GetStockImgFour(PartNo);
  if (!pictures.length) return { pictures, count: 0 };
  const { Count } = await ask<{ Count?: unknown }>(`${search}Count`, { query: { PartNo } }).catch(() => ({
    Count: undefined,
  }));
  return { pictures, count: Number(Count) || undefined };
}
