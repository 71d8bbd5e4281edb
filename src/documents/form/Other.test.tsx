import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { openPage } from '@/services/navigation';
import { newRecord, type Extras } from './newRecord';
import { Other } from './Other';

jest.mock('@/services/navigation', () => ({ openPage: jest.fn() }));

function Form() {
  const [extras, setExtras] = useState(newRecord([]).OtherState);
  return <Other OtherState={extras} saveState={(edit) => setExtras((now) => ({ ...now, ...edit }))} />;
}

test('photos that arrive late leave what has been typed since', () => {
  render(<Form />);
  fireEvent.press(screen.getByText('请选择附件'));
  const { otherForm, setOtherForm } = jest.mocked(openPage).mock.lastCall![1] as unknown as {
    otherForm: Extras;
    setOtherForm: (form: Extras) => void;
  };
  fireEvent.changeText(screen.getByPlaceholderText('请选择大备注'), '分两批发');
  const Image = [{ uri: 'file:///a.jpg', fileName: 'a.jpg', type: 'image/jpeg' }];
  act(() => setOtherForm({ ...otherForm, Image }));
  screen.getByText('总共1个图片，0个视频，0个文件');
  screen.getByDisplayValue('分两批发');
});
