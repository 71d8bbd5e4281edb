import { useRef, useState, type ReactNode } from 'react';
import { KeyboardAvoidingView, StyleSheet, View, type ViewInstance } from 'react-native';

/** Keeps its content above the keyboard, wherever on the screen it stands. */
export function KeyboardRoom({ children }: { children: ReactNode }) {
  const box = useRef<ViewInstance>(null);
  const [top, setTop] = useState(0);
  return (
    <View
      ref={box}
      onLayout={() => box.current?.measureInWindow((_, y) => setTop(Math.round(y)))}
      style={styles.fill}
    >
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} style={styles.fill}>
        {children}
      </KeyboardAvoidingView>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
