/** The settings of a build with these variables, as the app reads them on a phone. */
async function settingsOf(variables: Record<string, string>) {
  const environment = process.env;
  process.env = { ...environment, ...variables };
  jest.resetModules();
  const { default: build } = await import('../../app.config');
  process.env = environment;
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
    attendanceServer: 'http://192.168.1.20:8080/services_app',
    crmServer: 'http://192.168.1.20:8080/crm',
    geocoder: 'http://192.168.1.20:8080/',
  });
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
