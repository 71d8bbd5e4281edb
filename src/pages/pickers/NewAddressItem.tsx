import { useNavigation, useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Keyboard, Pressable, StyleSheet } from 'react-native';
import { Form, FormItem } from '@/components/form/Form';
import { FormItemInput } from '@/components/form/widgets';
import { Btn } from '@/components/ui/Btn';
import { FormScroll } from '@/components/ui/FormScroll';
import { Icon } from '@/components/ui/Icon';
import { PickerViewAddress } from '@/components/ui/pickers/PickerViewAddress';
import { Switch } from '@/components/ui/Switch';
import { Text } from '@/components/ui/Text';
import { AppColor, fontSizeMap, space } from '@/components/ui/theme';
import { emptyAddress, type DeliveryAddress } from './addressBook';

interface AddressParams extends DeliveryAddress {
  /** Takes the finished address. */
  complete: (address: DeliveryAddress) => void;
}

/** Edits one delivery address, new or known. */
export default function NewAddressItem() {
  const navigation = useNavigation();
  const { complete, ...given } = (useRoute().params ?? {}) as Partial<AddressParams>;
  const [address, setAddress] = useState({ ...emptyAddress, ...given });
  const [isPicking, setIsPicking] = useState(false);
  const change = (edit: Partial<DeliveryAddress>) => setAddress((now) => ({ ...now, ...edit }));

  const line = (label: string, key: 'name' | 'tel' | 'site', placeholder: string) => (
    <FormItem label={label} labelStyle={styles.label}>
      <FormItemInput
        formKey={key}
        name={label}
        placeholder={placeholder}
        value={address[key]}
        handleChange={(field, text) => change({ [field]: text })}
      />
    </FormItem>
  );

  return (
    <FormScroll>
      <Form>
        {line('收货人', 'name', '名字')}
        {line('手机号码', 'tel', '手机号')}
        <FormItem label="所在区域" labelStyle={styles.label}>
          <Pressable
            accessibilityRole="button"
            onPress={() => {
              Keyboard.dismiss();
              setIsPicking(true);
            }}
            style={styles.area}
          >
            <Text style={[styles.areaText, !address.area && styles.empty]}>
              {address.area || '省、市、区、街道'}
            </Text>
            <Icon name="ion/location-outline" color={AppColor.MianColor} />
          </Pressable>
        </FormItem>
        {line('详细地址', 'site', '小区楼栋/乡村名称')}
        <FormItem label="默认收货地址" labelStyle={styles.wideLabel} direction="end" isLast>
          <Switch
            accessibilityLabel="默认收货地址"
            value={address.isDefault}
            onValueChange={(isDefault) => change({ isDefault })}
          />
        </FormItem>
      </Form>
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
          if (addressNameStr) change({ area: addressNameStr.replaceAll('-', ' ') });
        }}
      />
    </FormScroll>
  );
}

const styles = StyleSheet.create({
  label: { width: 80, fontWeight: 'bold' },
  wideLabel: { width: 'auto', fontWeight: 'bold' },
  area: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  areaText: { flex: 1, fontSize: fontSizeMap.lg, lineHeight: 24 },
  empty: { color: AppColor.placeholderGrey },
  done: { alignSelf: 'center', width: '83.3%', marginTop: space.xl, marginBottom: space.xl },
});
