import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Platform } from 'react-native';
import { TextInput } from './Text';

function Field() {
  const [text, setText] = useState('');
  return <TextInput placeholder="名称" maxLength={4} value={text} onChangeText={setText} />;
}

test('a short field of an iPhone takes letters that are still becoming words, and is cut when it is left', () => {
  render(<Field />);
  const field = screen.getByPlaceholderText('名称');
  const type = (text: string) =>
    act(() => {
      fireEvent(field, 'change', { nativeEvent: { text } });
      fireEvent.changeText(field, text);
    });
  fireEvent(field, 'focus');
  type('zhong guo');
  expect(field.props.value).toBe(Platform.OS === 'ios' ? 'zhong guo' : 'zhon');
  type('中国');
  fireEvent(field, 'blur');
  expect(field.props.value).toBe('中国');
  fireEvent(field, 'focus');
  type('中华人民共和国');
  fireEvent(field, 'blur');
  expect(field.props.value).toBe('中华人民');
});
