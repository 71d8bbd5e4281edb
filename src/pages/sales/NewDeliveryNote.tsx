import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState } from 'react';
import { BillForm } from '@/components/form/BillForm';
import { defineFormState } from '@/components/form/formState';
import { CustomForm } from '@/components/layout';
import { FormScroll } from '@/components/ui/FormScroll';
import { IconButton } from '@/components/ui/Press';
import { CommodityMX } from '@/documents/form/CommodityMX';
import { Other } from '@/documents/form/Other';
import shipments from '@/documents/sales/shipments';
import { showAlert } from '@/platform/alert';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';

const { HeadDSL, HEADDSL } = shipments.layout;

/** Kept until the user discards it. */
const draft = defineFormState(HeadDSL);

/** Prepares a shipment: its head, its goods from stock, and where it goes. */
export default function NewDeliveryNote() {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    const leave = () =>
      showAlert('离开页面', '表单还未保存，请问您要保存吗?', [
        { text: '确定', style: 'cancel', onPress: () => navigation.goBack() },
        {
          text: '取消',
          style: 'destructive',
          onPress: () => {
            draft.restartState();
            navigation.goBack();
          },
        },
      ]);
    const arrange = () =>
      openPage('CustomTable', { component: () => <CustomForm fields={HeadDSL} arranged={HEADDSL} /> });
    navigation.setOptions({
      headerLeft: () => <IconButton icon="ion/chevron-back" label="返回" size={26} onPress={leave} />,
      headerRight: () => <IconButton icon="ion/menu" label="自定义单据信息" onPress={arrange} />,
    });
  }, [navigation]);

  const [head, setHead] = useState({ ...draft.HeadState });
  const [lines, setLines] = useState([...draft.CommodityState]);
  const change = (edit: typeof head) => {
    draft.saveState({ headState: edit });
    setHead((now) => ({ ...now, ...edit }));
  };
  const chooseCustomer = () =>
    openPage('SelectCus', {
      type: 'companyname',
      check: textOf(head.CompanyName),
      select: ([customer]) => customer && change({ CompanyName: customer.CompanyName }),
    });
  return (
    <FormScroll>
      <BillForm
        title="单据信息"
        fields={HeadDSL}
        arranged={HEADDSL}
        record={head}
        onChange={({ key, value }) => change({ [key]: value })}
        jumps={{ CompanyName: chooseCustomer }}
      />
      <CommodityMX
        storeQueryState={lines}
        setStoreQueryState={(chosen) => {
          draft.saveState({ commodityState: chosen });
          setLines(chosen);
        }}
      />
      <Other OtherState={draft.OtherState} saveState={draft.saveState} />
    </FormScroll>
  );
}
