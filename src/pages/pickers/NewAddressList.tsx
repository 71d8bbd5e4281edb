import { useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useKept } from '@/components/form/useDraft';
import { useHeaderRight } from '@/components/pageHeader';
import { Btn } from '@/components/ui/Btn';
import { ListMenu } from '@/components/ui/Card';
import { Foot } from '@/components/ui/Foot';
import { IconButton, WordButton } from '@/components/ui/Press';
import { Tag } from '@/components/ui/Tag';
import { Text } from '@/components/ui/Text';
import { AppColor, edge, finger, radius, space } from '@/components/ui/theme';
import { Tick } from '@/components/ui/Tick';
import { useLeave } from '@/components/useLeave';
import { openPage, usePageParams } from '@/services/navigation';
import { add, newAddress, remove, sampleBook, update, type DeliveryAddress } from './addressBook';

/** A caller gives one of the two. */
export interface AddressListParams {
  /** Takes the address as one text. */
  selectAddress?: (address: string) => void;
  /** Takes the consignee apart from the address. */
  selectManInfo?: (consignee: { name: string; tel: string; address: string }) => void;
}

/** Either part may be missing. */
const inOneLine = ({ area, site }: Pick<DeliveryAddress, 'area' | 'site'>) => `${area} ${site}`.trim();

/** Lets a form pick a delivery address. The address book is kept as long as the app runs. */
export default function NewAddressList() {
  const leave = useLeave();
  const { selectAddress, selectManInfo } = usePageParams<AddressListParams>();
  const { value: book, enter: setBook } = useKept(sampleBook);
  const [isManaging, setIsManaging] = useState(false);

  useHeaderRight(
    () => (
      <WordButton
        title="管理"
        tone={isManaging ? 'blue' : 'plain'}
        aria-pressed={isManaging}
        onPress={() => setIsManaging(!isManaging)}
      />
    ),
    [isManaging],
  );

  const select = ({ name, tel, area, site }: DeliveryAddress) => {
    if (selectAddress) selectAddress(inOneLine({ area, site }));
    else selectManInfo?.({ name, tel, address: area + site });
    leave();
  };
  const edit = (address: DeliveryAddress) =>
    openPage('NewAddressItem', {
      ...address,
      complete: (edited: DeliveryAddress) => setBook((now) => update(now, edited)),
    });
  const create = () =>
    openPage('NewAddressItem', {
      ...newAddress(book),
      complete: (created: DeliveryAddress) => setBook((now) => add(now, created)),
    });

  return (
    <View style={styles.page}>
      <ScrollView contentContainerStyle={styles.list}>
        {book.map((address) => (
          <ListMenu key={address.id}>
            <AddressRow address={address} onPress={() => select(address)} onEdit={() => edit(address)} />
            {isManaging && (
              <View style={styles.manageRow}>
                <Pressable
                  role="checkbox"
                  aria-checked={address.isDefault}
                  onPress={() => setBook(update(book, { ...address, isDefault: !address.isDefault }))}
                  style={styles.default}
                >
                  <Tick on={address.isDefault} />
                  <Text>默认地址</Text>
                </Pressable>
                <WordButton
                  inline
                  acts
                  title="删除"
                  tone="red"
                  onPress={() => setBook(remove(book, address.id))}
                />
              </View>
            )}
          </ListMenu>
        ))}
      </ScrollView>
      <Foot>
        <Btn title="新增地址" onPress={create} />
      </Foot>
    </View>
  );
}

interface AddressRowProps {
  address: DeliveryAddress;
  onPress: () => void;
  onEdit: () => void;
}

function AddressRow({ address: { name, tel, area, site, isDefault }, onPress, onEdit }: AddressRowProps) {
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => [styles.address, pressed && styles.pressed]}
      >
        <View style={[styles.initial, isDefault && styles.defaultInitial]}>
          <Text kind="title" tone={isDefault ? 'white' : 'blue'}>
            {Array.from(name)[0]}
          </Text>
        </View>
        <View style={styles.lines}>
          <View style={styles.consignee}>
            <Text kind="title" strong numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Text kind="note">{tel}</Text>
            {isDefault && <Tag outlined text="默认" />}
          </View>
          <Text kind="label">{inOneLine({ area, site })}</Text>
        </View>
      </Pressable>
      <IconButton
        inline
        icon="ion/create-outline"
        label={`编辑${name}的地址`}
        size={20}
        color={AppColor.Color6}
        onPress={onEdit}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { paddingBottom: edge.card },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  address: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingVertical: edge.inside,
  },
  pressed: { opacity: 0.6 },
  initial: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.pill,
    backgroundColor: AppColor.MianColor2,
  },
  defaultInitial: { backgroundColor: AppColor.MianColor },
  lines: { flex: 1, gap: space.xs },
  consignee: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.sm },
  name: { flexShrink: 1 },
  manageRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  default: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    minHeight: finger,
    paddingRight: space.lg,
  },
});
