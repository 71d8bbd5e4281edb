import { pickDocuments, type PickedFile } from '@/platform/documentPicker';
import { mime } from '@/platform/mime';
import { pickMedia, type PickedAsset } from '@/platform/mediaPicker';
import type { Time } from '@/services/dates';
import type { IconName } from '../ui/Icon';
import { AppColor } from '../ui/theme';

export type { PickedAsset, PickedFile };

/** A list may begin with what the server has already: that stays, and isn't sent again. */
export type Listed<Item> = Item & {
  stored?: true;
  /** When it was picked, or came to the server. */
  time?: Time;
};

export const newOnes = <Item extends object>(list: readonly Listed<Item>[]): Item[] =>
  list.filter(({ stored }) => !stored);

export type PickedVideo = Pick<PickedAsset, 'fileName' | 'uri'>;

/** A list of media that a form collects. */
export interface PickedList<Item> {
  limit: number;
  heading: string;
  /** Names the button that opens the choice. */
  button: string;
  pick: () => Promise<Item[]>;
  /** What is in the list already isn't added again. */
  isSame?: (one: Item, other: Item) => boolean;
}

export const images: PickedList<PickedAsset> = {
  limit: 9,
  heading: '最多选择9张图片',
  button: '添加图片',
  pick: async () => (await pickMedia('images', 9)).assets ?? [],
};

export const videos: PickedList<PickedVideo> = {
  limit: 3,
  heading: '最多选择3个视频',
  button: '上传视频',
  pick: async () =>
    ((await pickMedia('videos', 3)).assets ?? []).map(({ fileName, uri }) => ({ fileName, uri })),
};

interface Look {
  icon: IconName;
  color: string;
}

const office = 'application/vnd.openxmlformats-officedocument';
const letter: Look = { icon: 'ant/file-word', color: '#2b7cd3' };
const slides: Look = { icon: 'ant/file-ppt', color: '#e06c3c' };
const sheet: Look = { icon: 'ant/file-excel', color: '#21a366' };

/** MIME types of the documents that may be picked, and how each is drawn. */
export const documentTypes: Record<string, Look> = {
  'application/pdf': { icon: 'ant/file-pdf', color: '#e5484d' },
  'application/zip': { icon: 'ant/file-zip', color: '#b7791f' },
  'application/msword': letter,
  [`${office}.wordprocessingml.document`]: letter,
  'application/vnd.ms-powerpoint': slides,
  [`${office}.presentationml.presentation`]: slides,
  'application/vnd.ms-excel': sheet,
  [`${office}.spreadsheetml.sheet`]: sheet,
  'text/plain': { icon: 'ant/file-text', color: AppColor.Color6 },
};
/** A browser may know a file's type under another name. */
const otherDocument: Look = { icon: 'ant/file', color: AppColor.Color6 };

/** How a file is drawn of which only the name is known. */
export function lookOf(fileName: string): Look {
  const type = mime.getType(fileName) ?? '';
  if (type.startsWith('image/')) return { icon: 'ant/file-image', color: '#8e4ec6' };
  if (type.startsWith('video/')) return { icon: 'ant/play-circle', color: '#0091ff' };
  return documentTypes[type] ?? otherDocument;
}

/** Neither browsers nor all phones draw every kind of picture. Another app shows the others. */
export const canBeDrawn = (fileName: string) => !/\.(tiff?|hei[cf])$/i.test(fileName);

export const files: PickedList<PickedFile> = {
  limit: 5,
  heading: '最多选择5个文件',
  button: '上传文件',
  pick: () => pickDocuments(Object.keys(documentTypes)),
  isSame: (one, other) => one.name === other.name,
};

/** The list with what was picked, as far as there is room; the list itself stays as it is. */
export function withPicked<Item>(
  list: readonly Item[],
  picked: readonly Item[],
  { limit, isSame }: Pick<PickedList<Item>, 'limit' | 'isSame'>,
): Item[] {
  const fresh = picked.filter((item) => !isSame || !list.some((other) => isSame(item, other)));
  return [...list, ...fresh].slice(0, Math.max(limit, list.length));
}

export const without = <Item>(list: readonly Item[], index: number): Item[] =>
  list.filter((_, other) => other !== index);
