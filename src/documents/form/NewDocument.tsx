import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useState, type ReactNode } from 'react';
import { BillForm } from '@/components/form/BillForm';
import type { defineFormState } from '@/components/form/formState';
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
  /** Kept until the user discards it. */
  draft: ReturnType<typeof defineFormState>;
  fields: readonly DslField[];
  /** Key under which the user's arrangement of them is kept. */
  arranged: string;
  /** Below everything else. */
  children?: ReactNode;
}

/** A form for a new document: its head, its goods from stock, and where it goes. */
export function NewDocument({ draft, fields, arranged, children }: NewDocumentProps) {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    const leave = () =>
      showAlert('离开页面', '表单还未保存，请问您要保存吗?', [
        { text: '取消', style: 'cancel' },
        {
          text: '不保存',
          style: 'destructive',
          onPress: () => {
            draft.restartState();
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
  }, [navigation, draft, fields, arranged]);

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
        {...{ fields, arranged }}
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
      {children}
    </FormScroll>
  );
}
