import { useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet, View } from 'react-native';
import { InertView } from '@/platform/InertView';
import { openPage } from '@/services/navigation';
import { Btn } from '@/components/ui/Btn';
import { Dialog } from '@/components/ui/Dialog';
import { Icon } from '@/components/ui/Icon';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, radius, space } from '@/components/ui/theme';

const templates = [
  { id: 666, name: '电子送货单', key: 'dayin' },
  { id: 6226, name: '送货单二维码', key: 'dayin' },
  { id: 68866, name: 'S1', key: 'dayin' },
];

const unfoldedHeight = 200;

interface BillPrintProps {
  visible: boolean;
  setVisible: (visible: boolean) => void;
}

/** Choice of a print template, each with a page that shows it. */
export function BillPrint({ visible, setVisible }: BillPrintProps) {
  const [chosen, setChosen] = useState(templates[0]);
  const [unfolded, setUnfolded] = useState(false);
  const [height] = useState(() => new Animated.Value(0));
  const toggle = () => {
    setUnfolded(!unfolded);
    Animated.timing(height, {
      toValue: unfolded ? 0 : unfoldedHeight,
      duration: 300,
      easing: Easing.bezier(0.25, 0.1, 0.25, 1),
      useNativeDriver: false,
    }).start();
  };
  const close = () => setVisible(false);

  return (
    <Dialog visible={visible} onClose={close}>
      <View style={styles.card}>
        <View style={styles.row}>
          <Text kind="blockTitle" role="heading">
            模版选择
          </Text>
          <IconButton
            inline
            icon="ion/close-circle"
            label="关闭"
            color={AppColor.ColorGrey}
            onPress={close}
          />
        </View>
        <Pressable
          accessibilityRole="button"
          aria-expanded={unfolded}
          onPress={toggle}
          style={[styles.row, styles.line]}
        >
          <Text>{chosen.name}</Text>
          <Icon name="ion/chevron-forward" size={16} color={AppColor.ColorGrey} />
        </Pressable>
        <Animated.View style={[styles.list, { height }]}>
          <InertView inert={!unfolded}>
            {templates.map((template) => (
              <Pressable
                key={template.id}
                role="radio"
                aria-checked={template === chosen}
                onPress={() => setChosen(template)}
                style={[styles.row, styles.line, styles.template]}
              >
                <Icon
                  name="ion/checkmark"
                  size={18}
                  color={template === chosen ? AppColor.MianColor : AppColor.TP}
                />
                <Text style={styles.name}>{template.name}</Text>
                <IconButton
                  inline
                  icon="ion/eye-outline"
                  label={`预览${template.name}`}
                  size={18}
                  color={AppColor.ColorGrey}
                  onPress={() => {
                    close();
                    openPage('HelpDetails', { key: template.key, name: template.name });
                  }}
                />
              </Pressable>
            ))}
          </InertView>
        </Animated.View>
        <Btn title="选择打印" onPress={close} />
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '92%',
    maxWidth: 480,
    padding: space.lg,
    borderRadius: radius.lg,
    backgroundColor: AppColor.ColorW,
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 48 },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: AppColor.LightGrey },
  template: { height: unfoldedHeight / templates.length },
  list: { overflow: 'hidden' },
  name: { flex: 1, marginLeft: space.sm },
});
