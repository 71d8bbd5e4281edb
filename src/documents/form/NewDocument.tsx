import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, type ReactNode } from 'react';
import { BillForm } from '@/components/form/BillForm';
import { newRecord } from './newRecord';
import { useKept } from '@/components/form/useDraft';
import { CustomForm } from '@/components/layout';
import type { DslField } from '@/components/layout/layout';
import { FormScroll } from '@/components/ui/FormScroll';
import { IconButton } from '@/components/ui/Press';
import { showAlert } from '@/platform/alert';
import { textOf } from '@/services/format';
import { openPage } from '@/services/navigation';
import { CommodityMX } from './CommodityMX';
import { Other } from './Other';

interface NewDocumentProps {
  fields: readonly DslField[];
  /** Key under which the user's arrangement of them is kept. */
  arranged: string;
  /** Below everything else. */
  children?: ReactNode;
}

/** A form for a new document: its head, its goods from stock, and where it goes. It is kept until the user discards it. */
export function NewDocument({ fields, arranged, children }: NewDocumentProps) {
  const navigation = useNavigation();
  const { value, enter, drop } = useKept(() => newRecord(fields));
  const { HeadState: head, CommodityState: lines, OtherState: other } = value;
  useLayoutEffect(() => {
    const leave = () =>
      showAlert('离开页面', '表单还未保存，请问您要保存吗?', [
        { text: '取消', style: 'cancel' },
        {
          text: '不保存',
          style: 'destructive',
          onPress: () => {
            drop();
            navigation.goBack();
          },
        },
        { text: '确定', onPress: () => navigation.goBack() },
      ]);
    const arrange = () =>
      openPage('CustomTable', { component: () => <CustomForm {...{ fields, arranged }} /> });
    navigation.setOptions({
      headerLeft: () => <IconButton icon="ion/chevron-back" label="返回" size={26} onPress={leave} />,
      headerRight: () => <IconButton icon="ion/menu" label="自定义单据信息" onPress={arrange} />,
    });
  }, [navigation, drop, fields, arranged]);

  const change = (edit: typeof head) =>
    enter((now) => ({ ...now, HeadState: { ...now.HeadState, ...edit } }));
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
        {...{ fields, arranged }}
        record={head}
        onChange={({ key, value }) => change({ [key]: value })}
        jumps={{ CompanyName: chooseCustomer }}
      />
      <CommodityMX
        storeQueryState={lines}
        setStoreQueryState={(chosen) => enter((now) => ({ ...now, CommodityState: chosen }))}
      />
      <Other
        OtherState={other}
        saveState={(edit) => enter((now) => ({ ...now, OtherState: { ...now.OtherState, ...edit } }))}
      />
      {children}
    </FormScroll>
  );
}
