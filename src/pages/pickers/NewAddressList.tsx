import { useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { Btn } from '@/components/ui/Btn';
import { Icon } from '@/components/ui/Icon';
import { WordButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, fontSizeMap, radius, space } from '@/components/ui/theme';
import { Tick } from '@/components/ui/Tick';
import { openPage } from '@/services/navigation';
import { add, newAddress, remove, sampleBook, update, type DeliveryAddress } from './addressBook';

/** A caller gives one of the two. */
interface AddressListParams {
  /** Takes the address as one text. */
  selectAddress?: (address: string) => void;
  /** Takes the consignee apart from the address. */
  selectManInfo?: (consignee: { name: string; tel: string; address: string }) => void;
}

/** Lets a form pick a delivery address, and keeps the address book as long as it is open. */
export default function NewAddressList() {
  const navigation = useNavigation();
  const { selectAddress, selectManInfo } = (useRoute().params ?? {}) as AddressListParams;
  const [book, setBook] = useState(sampleBook);
  const [isManaging, setIsManaging] = useState(false);

  useLayoutEffect(
    () =>
      navigation.setOptions({
        headerRight: () => (
          <WordButton
            title="管理"
            tone={isManaging ? 'blue' : 'plain'}
            aria-pressed={isManaging}
            onPress={() => setIsManaging(!isManaging)}
          />
        ),
      }),
    [navigation, isManaging],
  );

  const select = ({ name, tel, area, site }: DeliveryAddress) => {
    if (selectAddress) selectAddress(`${area} ${site}`);
    else selectManInfo?.({ name, tel, address: area + site });
    navigation.goBack();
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
    <ScrollView contentContainerStyle={styles.page}>
      {book.map((address) => (
        <View key={address.id} style={styles.card}>
          <AddressRow address={address} onPress={() => select(address)} onEdit={() => edit(address)} />
          {isManaging && (
            <View style={styles.manageRow}>
              <Pressable
                role="checkbox"
                aria-checked={address.isDefault}
                hitSlop={space.sm}
                onPress={() => setBook(update(book, { ...address, isDefault: !address.isDefault }))}
                style={styles.default}
              >
                <Tick on={address.isDefault} />
                <Text>默认地址</Text>
              </Pressable>
              <Pressable
                accessibilityRole="button"
                hitSlop={space.sm}
                onPress={() => setBook(remove(book, address.id))}
              >
                <Text style={styles.delete}>删除</Text>
              </Pressable>
            </View>
          )}
        </View>
      ))}
      <Btn title="新增地址" onPress={create} />
    </ScrollView>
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
          <Text style={[styles.initialText, isDefault && styles.defaultInitialText]}>
            {Array.from(name)[0]}
          </Text>
        </View>
        <View style={styles.lines}>
          <View style={styles.consignee}>
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
            <Text style={styles.tel}>{tel}</Text>
            {isDefault && <Text style={styles.tag}>默认</Text>}
          </View>
          <Text style={styles.site}>{`${area} ${site}`}</Text>
        </View>
      </Pressable>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`编辑${name}的地址`}
        hitSlop={space.md}
        onPress={onEdit}
        style={({ pressed }) => pressed && styles.pressed}
      >
        <Icon name="ion/create-outline" color={AppColor.ColorGrey} />
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { gap: 10, padding: 10, paddingBottom: space.xl },
  card: { borderRadius: radius.lg, backgroundColor: AppColor.ColorW },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.md, paddingRight: space.lg },
  address: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    paddingVertical: space.lg,
    paddingLeft: space.lg,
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
  initialText: { fontSize: fontSizeMap.md, color: AppColor.MianColor },
  defaultInitialText: { color: AppColor.ColorW },
  lines: { flex: 1, gap: space.xs },
  consignee: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.sm },
  name: { flexShrink: 1, fontSize: fontSizeMap.md, fontWeight: '600' },
  tel: { fontSize: fontSizeMap.xs, color: AppColor.ColorGrey },
  tag: {
    paddingHorizontal: space.xs,
    borderWidth: 1,
    borderColor: AppColor.MianColor,
    borderRadius: radius.sm,
    fontSize: fontSizeMap['2xs'],
    lineHeight: 14,
    color: AppColor.MianColor,
  },
  site: { lineHeight: 20, color: AppColor.Color6 },
  manageRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginHorizontal: space.lg,
    paddingVertical: space.md,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: AppColor.LightGrey,
  },
  default: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  delete: { color: AppColor.Color6 },
});
