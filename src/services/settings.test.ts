/** The settings of a build with these variables, as the app reads them on a phone. */
async function settingsOf(variables: Record<string, string>) {
  const environment = process.env;
  process.env = { ...environment, ...variables };
  jest.resetModules();
  const { default: build } = await import('../../app.config').finally(() => (process.env = environment));
  jest.doMock('expo-constants', () => ({ __esModule: true, default: { expoConfig: build } }));
  return (await import('./settings')).settings;
}

test('one address is enough for a phone', async () => {
  const { tenantDomainSuffix, ...settings } = await settingsOf({
    TESSARY_ERP_SERVER: 'http://192.168.1.20:8080',
  });
  expect(JSON.stringify(settings)).not.toMatch(/localhost/);
  expect(settings).toMatchObject({
    erpServer: 'http://192.168.1.20:8080/',
    helpServer: 'http://192.168.1.20:8080/',
    // It follows the session.
    attendanceServer: '',
    crmServer: 'http://192.168.1.20:8080/crm',
    geocoder: 'http://192.168.1.20:8080/',
  });
});

test('addresses may be typed with a blank or without their last sign, but not without "http://"', async () => {
  const settings = await settingsOf({
    TESSARY_ERP_SERVER: ' https://erp.example/erp ',
    TESSARY_CRM_SERVER: 'https://crm.example/',
    TESSARY_TENANT_SERVERS: '{"abc":"https://abc.example"}',
    TESSARY_TENANT_DOMAIN_SUFFIX: '.erp.example',
  });
  expect(settings).toMatchObject({
    erpServer: 'https://erp.example/erp/',
    crmServer: 'https://crm.example',
    tenantServers: { abc: 'https://abc.example/' },
    tenantDomainSuffix: '.erp.example/',
  });
  await expect(settingsOf({ TESSARY_ERP_SERVER: '192.168.1.20:8080' })).rejects.toThrow('erpServer');
  await expect(settingsOf({ TESSARY_TENANT_SERVERS: 'null' })).rejects.toThrow('tenantServers');
});

test('a server of its own stays', async () => {
  const settings = await settingsOf({
    TESSARY_ERP_SERVER: 'https://erp.example/',
    TESSARY_HELP_SERVER: 'https://help.example/',
  });
  expect(settings).toMatchObject({
    helpServer: 'https://help.example/',
    crmServer: 'https://erp.example/crm',
  });
});

test.each([
  ['', 'https://tenant.example/services_app/'],
  ['https://clock.example', 'https://clock.example/'],
])('a customer’s staff clock in where “%s” leads: %s', async (TESSARY_ATTENDANCE_SERVER, asked) => {
  const { attendanceServer } = await settingsOf({ TESSARY_ATTENDANCE_SERVER });
  const { ErpHttpClient, post } = await import('./http');
  const { onServer } = await import('./otherServers');
  const { DOMAIN, setItem_Ls } = await import('./storage');
  await setItem_Ls(DOMAIN, 'https://tenant.example/');
  const send = jest.fn(async (config) => ({ status: 200, data: {}, statusText: '', headers: {}, config }));
  ErpHttpClient.defaults.adapter = send;
  await post('Attendance/attendance.ashx', '', onServer(attendanceServer));
  expect(send).toHaveBeenCalledWith(expect.objectContaining({ baseURL: asked }));
});

test('a browser sends its session to nobody but the server of the page', async () => {
  const location = Object.getOwnPropertyDescriptor(window, 'location');
  Object.defineProperty(window, 'location', { configurable: true, value: { origin: 'https://app.example' } });
  jest.doMock('react-native', () => ({ Platform: { OS: 'web' } }));
  const settings = await settingsOf({
    TESSARY_HELP_SERVER: 'https://help.example/',
    TESSARY_ATTENDANCE_SERVER: 'https://office.example/clock/',
    TESSARY_CRM_SERVER: 'https://crm.example',
  });
  jest.dontMock('react-native');
  if (location) Object.defineProperty(window, 'location', location);
  else delete (window as Partial<typeof window>).location;
  expect(settings).toMatchObject({
    erpServer: 'https://app.example/',
    helpServer: 'https://help.example/',
    attendanceServer: 'https://app.example/clock',
    crmServer: 'https://app.example/crm',
  });
});
