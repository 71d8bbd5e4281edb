import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { FormTemplate } from '@/components/form/FormTemplate';
import type { DslField, FieldComponent } from '@/components/layout/layout';
import { Btn } from '@/components/ui/Btn';
import { FormScroll } from '@/components/ui/FormScroll';
import { PickerViewAddress } from '@/components/ui/pickers/PickerViewAddress';
import { space } from '@/components/ui/theme';
import { emptyAddress, type DeliveryAddress } from './addressBook';

interface AddressParams extends DeliveryAddress {
  /** Takes the finished address. */
  complete: (address: DeliveryAddress) => void;
}

const field = (
  key: keyof DeliveryAddress,
  name: string,
  component: FieldComponent,
  needs?: Partial<DslField>,
): DslField => ({ key, name, component, show: true, fixed: true, ...needs });

const fields = [
  field('name', '收货人', 'input', { placeholder: '名字' }),
  field('tel', '手机号码', 'input', { placeholder: '手机号', keyboard: 'tel' }),
  field('area', '所在区域', 'jump', { placeholder: '省、市、区、街道', icon: 'ion/location-outline' }),
  field('site', '详细地址', 'input', { placeholder: '小区楼栋/乡村名称' }),
  field('isDefault', '默认收货地址', 'switch'),
];

/** Edits one delivery address, new or known. */
export default function NewAddressItem() {
  const navigation = useNavigation();
  const { complete, ...given } = (useRoute().params ?? {}) as Partial<AddressParams>;
  const [address, setAddress] = useState({ ...emptyAddress, ...given });
  const [isPicking, setIsPicking] = useState(false);
  const change = (key: string, value: unknown) => setAddress((now) => ({ ...now, [key]: value }));

  return (
    <FormScroll contentContainerStyle={styles.page}>
      <FormTemplate
        fields={fields}
        record={{ ...address }}
        onChange={({ key, value }) => change(key, value)}
        jumps={{ area: () => setIsPicking(true) }}
      />
      <Btn
        title="完成"
        onPress={() => {
          complete?.(address);
          navigation.goBack();
        }}
        btnStyle={styles.done}
      />
      <PickerViewAddress
        visible={isPicking}
        setVisible={setIsPicking}
        address={address.area.split(' ').filter(Boolean)}
        onChange={({ addressNameStr }) => {
          if (addressNameStr) change('area', addressNameStr.replaceAll('-', ' '));
        }}
      />
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  page: { paddingTop: 10 },
  done: { alignSelf: 'center', width: '83.3%', marginTop: space.xl, marginBottom: space.xl },
});
