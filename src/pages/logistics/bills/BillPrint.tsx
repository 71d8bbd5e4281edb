import { useState } from 'react';
import { Animated, Easing, Pressable, StyleSheet } from 'react-native';
import { InertView } from '@/platform/InertView';
import { showError } from '@/services/constants';
import { openPage } from '@/services/navigation';
import { Dialog } from '@/components/ui/Dialog';
import { DialogCard } from '@/components/ui/DialogCard';
import { Icon } from '@/components/ui/Icon';
import { IconButton } from '@/components/ui/Press';
import { Text } from '@/components/ui/Text';
import { AppColor, space } from '@/components/ui/theme';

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
      <DialogCard
        title="模版选择"
        buttons={[
          { title: '取消', onPress: close },
          {
            title: '选择打印',
            onPress: () => {
              close();
              showError();
            },
          },
        ]}
      >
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
      </DialogCard>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', height: 48 },
  line: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: AppColor.LightGrey },
  template: { height: unfoldedHeight / templates.length },
  list: { overflow: 'hidden' },
  name: { flex: 1, marginLeft: space.sm },
});
