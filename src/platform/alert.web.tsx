import type { AlertButton } from 'react-native';
import { createRoot } from 'react-dom/client';
import { Modal, Pressable, StyleSheet, Text, View } from 'react-native';

export type { AlertButton };

/** A browser has no alert with buttons of one's own, so this draws one, above all that the app shows. */
export function showAlert(
  title: string,
  message?: string,
  buttons: AlertButton[] = [{ text: '确定' }],
): void {
  const place = document.body.appendChild(document.createElement('div'));
  const root = createRoot(place);
  const choose = (button: AlertButton) => {
    root.unmount();
    place.remove();
    button.onPress?.();
  };
  root.render(
    <Modal transparent visible>
      <View style={styles.backdrop}>
        <View role="alertdialog" aria-label={title || message} style={styles.box}>
          {title !== '' && <Text style={styles.title}>{title}</Text>}
          {!!message && <Text style={styles.message}>{message}</Text>}
          <View style={styles.buttons}>
            {buttons.map((button, index) => (
              <Pressable
                key={index}
                accessibilityRole="button"
                onPress={() => choose(button)}
                style={[styles.button, index > 0 && styles.next]}
              >
                <Text style={[styles.label, button.style === 'cancel' && styles.cancel]}>{button.text}</Text>
              </Pressable>
            ))}
          </View>
        </View>
      </View>
    </Modal>,
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,0,0,.4)' },
  box: { width: 280, borderRadius: 14, backgroundColor: '#fff', overflow: 'hidden' },
  title: { marginTop: 20, textAlign: 'center', fontSize: 17, fontWeight: '600' },
  message: { marginHorizontal: 16, marginTop: 8, textAlign: 'center', fontSize: 14, lineHeight: 20 },
  buttons: { flexDirection: 'row', marginTop: 20, borderTopWidth: 1, borderTopColor: '#e8eaec' },
  button: { flex: 1, alignItems: 'center', paddingVertical: 12 },
  next: { borderLeftWidth: 1, borderLeftColor: '#e8eaec' },
  label: { fontSize: 16, color: 'rgb(0,102,255)' },
  cancel: { color: '#666' },
});
