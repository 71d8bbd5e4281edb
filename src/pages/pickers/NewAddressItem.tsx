import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FormTemplate } from '@/components/form/FormTemplate';
import { useDraft } from '@/components/form/useDraft';
import { field } from '@/components/layout/layout';
import { Btn } from '@/components/ui/Btn';
import { Foot } from '@/components/ui/Foot';
import { FormScroll } from '@/components/ui/FormScroll';
import { PickerViewAddress } from '@/components/ui/pickers/PickerViewAddress';
import { usePageParams } from '@/services/navigation';
import { emptyAddress, type DeliveryAddress } from './addressBook';

export interface AddressParams extends DeliveryAddress {
  /** Takes the finished address. */
  complete: (address: DeliveryAddress) => void;
}

const fields = [
  field('name', '收货人', 'input', { placeholder: '名字' }),
  field('tel', '手机号码', 'input', { placeholder: '手机号', keyboard: 'tel' }),
  field('area', '所在区域', 'jump', { placeholder: '省、市、区、街道', icon: 'ion/location-outline' }),
  field('site', '详细地址', 'input', { placeholder: '小区楼栋/乡村名称' }),
  field('isDefault', '默认收货地址', 'switch'),
];

/** Edits one delivery address, new or known. */
export default function NewAddressItem() {
  const { complete, ...given } = usePageParams<AddressParams>();
  const form = useDraft({ ...emptyAddress, ...given });
  const address = form.value;
  const [isPicking, setIsPicking] = useState(false);
  const change = (key: string, value: unknown) => form.enter((now) => ({ ...now, [key]: value }));

  return (
    <View style={styles.page}>
      <FormScroll form={form}>
        <FormTemplate
          fields={fields}
          record={{ ...address }}
          onChange={({ key, value }) => change(key, value)}
          jumps={{ area: () => setIsPicking(true) }}
        />
      </FormScroll>
      <Foot>
        <Btn
          acts
          title="完成"
          onPress={() =>
            void form.submit(async () => {
              complete?.(address);
              return true;
            })
          }
        />
      </Foot>
      {isPicking && (
        <PickerViewAddress
          address={address.area.split(' ').filter(Boolean)}
          onChoose={(names) => change('area', names.join(' '))}
          onClose={() => setIsPicking(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
