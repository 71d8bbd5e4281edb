/** An address to which goods are delivered. */
export interface DeliveryAddress {
  id: number;
  /** The consignee. */
  name: string;
  tel: string;
  /** Names of the province, the city and the district, with a blank between them. */
  area: string;
  /** Street, building and door. */
  site: string;
  /** At most one address is the default. */
  isDefault: boolean;
}

export type AddressBook = readonly DeliveryAddress[];

export const emptyAddress: DeliveryAddress = {
  id: 0,
  name: '',
  tel: '',
  area: '',
  site: '',
  isDefault: false,
};

/** What the book holds at first: it has no server yet. */
export const sampleBook: AddressBook = [
  {
    id: 1,
    name: '陈晓雯',
    tel: '13800000001',
    area: '广东省 深圳市 福田区',
    site: '华强北路示例大厦12楼1201室',
    isDefault: true,
  },
  {
    id: 2,
    name: '王志强',
    tel: '13800000002',
    area: '江苏省 苏州市 虎丘区',
    site: '科技城示例工业园3栋2楼收货处',
    isDefault: false,
  },
  {
    id: 3,
    name: '李敏',
    tel: '13800000003',
    area: '上海市 上海市 浦东新区',
    site: '张江示例路88号B座前台',
    isDefault: false,
  },
];

export const newAddress = (book: AddressBook): DeliveryAddress => ({
  ...emptyAddress,
  id: Math.max(0, ...book.map(({ id }) => id)) + 1,
});

const withoutDefault = (book: AddressBook) => book.map((address) => ({ ...address, isDefault: false }));

export const add = (book: AddressBook, address: DeliveryAddress): AddressBook => [
  ...(address.isDefault ? withoutDefault(book) : book),
  address,
];

/** An address that has left the book changes nothing. */
export function update(book: AddressBook, address: DeliveryAddress): AddressBook {
  if (!book.some(({ id }) => id === address.id)) return book;
  const others = address.isDefault ? withoutDefault(book) : book;
  return others.map((other) => (other.id === address.id ? address : other));
}

export const remove = (book: AddressBook, id: number): AddressBook =>
  book.filter((address) => address.id !== id);
