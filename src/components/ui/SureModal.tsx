import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Dialog } from './Dialog';
import { DialogCard } from './DialogCard';
import { Text } from './Text';

export interface SureModalHandle {
  /** Opens it with a text or an element. */
  settingModal: (content: ReactNode) => void;
}

interface SureModalProps {
  ref: Ref<SureModalHandle>;
  /** The user has read it. */
  sure?: () => void;
}

/** A notice that the user confirms. The page that holds it opens it. */
export function SureModal({ ref, sure }: SureModalProps) {
  const [content, setContent] = useState<ReactNode>();
  useImperativeHandle(ref, () => ({ settingModal: setContent }));
  if (content === undefined) return null;
  const close = () => {
    setContent(undefined);
    sure?.();
  };
  return (
    <Dialog onClose={close}>
      <DialogCard buttons={[{ title: '确定', onPress: close }]}>
        <ScrollView contentContainerStyle={styles.content}>
          {typeof content === 'string' ? (
            <Text kind="title" style={styles.text}>
              {content}
            </Text>
          ) : (
            content
          )}
        </ScrollView>
      </DialogCard>
    </Dialog>
  );
}

const styles = StyleSheet.create({ content: { alignItems: 'center' }, text: { maxWidth: '100%' } });
