import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openPage } from '@/services/navigation';
import { closeApp, colleague, openApp, settled } from './app';

test('colleagues talk over the ERP server where no other service is set', async () => {
  await openApp('bus');
  const { app_channel, app_userid, UserName, subscribe, publish } = await colleague('pur');
  const heard = jest.fn();
  await new Promise((onSuccess, onFailed) =>
    subscribe({
      channel: app_channel,
      onMessage: ({ content }) => heard(JSON.parse(content)),
      onSuccess,
      onFailed,
    }),
  );

  await act(async () => openPage('IMPage', { username: UserName, id: app_channel }));
  await settled();
  fireEvent.changeText(screen.getByPlaceholderText('请输入关键词'), '样品到了吗？');
  fireEvent.press(screen.getByText('发送'));
  await waitFor(() =>
    expect(heard).toHaveBeenCalledWith(expect.objectContaining({ content: '样品到了吗？' })),
  );

  const { id } = heard.mock.lastCall![0] as { id: string };
  const message = JSON.stringify({ content: '今天到的', id: app_userid, TypeIM: '0', username: UserName });
  publish({
    channel: `${app_channel.split('_')[0]}_${id}`,
    message,
    onSuccess: () => undefined,
    onFailed: (failure) => {
      throw failure;
    },
  });
  expect(await screen.findByText('今天到的')).toBeVisible();
  await closeApp();
}, 300_000);
