import { useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { BottomSheet } from '@/components/ui/BottomSheet';
import { Chip } from '@/components/ui/Chip';
import { IconButton, WordButton } from '@/components/ui/Press';
import { Tag } from '@/components/ui/Tag';
import { Text, TextInput } from '@/components/ui/Text';
import { AppColor, edge, finger, space } from '@/components/ui/theme';
import { showAlert } from '@/platform/alert';
import type { OrderProps } from './expressPage';
import { readWeight, WeightAdd, WeightMinus } from './order';

const other = '其他';
const cargoes = ['文件', '服饰', '食品', '证件', '生鲜', '日用品', '数码家电', other];

const fourToALine = { flexBasis: '22%', flexGrow: 1 } as const;

const forbidden = '易燃易爆、有毒、腐蚀性和放射性物品，管制刀具，以及法律禁止寄递的其他物品。';

interface ExpressInformationProps extends OrderProps {
  onClose: () => void;
}

/** What is in the parcel, and what it weighs. */
export function ExpressInformation({ expressInfo, edit, onClose }: ExpressInformationProps) {
  const { height } = useWindowDimensions();
  const { cargo, weight } = expressInfo;
  const [isNaming, setIsNaming] = useState(!cargoes.includes(cargo));
  const [ownName, setOwnName] = useState(isNaming ? cargo : '');
  const choose = (name: string) => {
    setOwnName('');
    edit({ cargo: name });
  };
  return (
    <BottomSheet height={height / 2} onClose={onClose}>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        <Text kind="blockTitle">物品信息</Text>
        <View style={styles.line}>
          <Text>物品类型</Text>
          <Tag outlined tone="red" text="必填" />
          <WordButton
            inline
            title="什么不能寄？"
            onPress={() => showAlert('什么不能寄？', forbidden)}
            style={styles.atEnd}
          />
        </View>
        <View style={styles.choices}>
          {cargoes.map((name) => (
            <Chip
              key={name}
              role="checkbox"
              label={name}
              chosen={name === other ? isNaming : name === cargo}
              onPress={() => (name === other ? setIsNaming(!isNaming) : choose(name))}
              place={fourToALine}
            />
          ))}
        </View>
        {isNaming && (
          <TextInput
            placeholder="请输入物品名称"
            maxLength={8}
            value={ownName}
            onChangeText={(text) => {
              setOwnName(text);
              edit({ cargo: text });
            }}
            style={styles.input}
          />
        )}
        <View style={styles.line}>
          <Text style={styles.label}>预估总重量</Text>
          <IconButton
            icon="ion/remove"
            label="减少"
            onPress={() => edit({ weight: WeightMinus(readWeight(weight) || '1') })}
          />
          <TextInput
            aria-label="重量"
            value={weight}
            maxLength={4}
            keyboardType="decimal-pad"
            // On an iPhone the digits have no return key otherwise.
            returnKeyType="done"
            onChangeText={(text) => edit({ weight: text })}
            onBlur={() => {
              if (!readWeight(weight)) showAlert('警告', '您输入的内容不正确，正确示例：1.5');
            }}
            style={styles.weight}
          />
          <Text>Kg</Text>
          <IconButton
            icon="ion/add"
            label="增加"
            onPress={() => edit({ weight: WeightAdd(readWeight(weight) || '0') })}
          />
        </View>
      </ScrollView>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: space.md, paddingHorizontal: edge.text, paddingBottom: edge.text },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.sm },
  label: { flex: 1 },
  atEnd: { marginLeft: 'auto' },
  choices: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.sm },
  input: { height: finger, borderBottomWidth: 1, borderBottomColor: AppColor.LightGrey },
  weight: { width: 56, height: finger, fontWeight: 'bold', textAlign: 'center' },
});
