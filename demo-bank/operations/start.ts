import { createHash } from 'node:crypto';
import { configurationOf } from '../configuration';
import { operation } from '../operation';
import { PUBLIC_PERMISSIONS } from '../permissions';
import { illegalRequest, Refusal } from '../refusal';
import { storeAddress } from '../widgets';

export const startOperations = [
  operation({
    method: 'GET',
    path: 'login/session',
    access: 'anyone',
    answer({ world, setSession }) {
      setSession(world.sessions.start('anonymous'));
      return { update: world.update };
    },
  }),

  ...(['mobileBank', 'otp'] as const).map((appType) =>
    operation({
      method: 'GET',
      path: `config/${appType}`,
      access: 'session',
      answer({ world, language, headers }) {
        const widgetStore = { url: storeAddress(headers.host) };
        const { mobileBank, otp } = configurationOf(language, { widgetStore, ...world.configuration });
        return appType === 'otp' ? { otp } : { mobileBank, otp: { passwordLength: otp.passwordLength } };
      },
    }),
  ),

  operation({
    method: 'GET',
    path: 'customers/permissions',
    access: 'session',
    fields: { version: 'text' },
    answer({ world, input, session, customer, setSession }) {
      if (input.version !== 'V2') throw illegalRequest('Permissions come in version "V2" only.');
      if (!customer || session.stage !== 'customer') return PUBLIC_PERMISSIONS;
      if (world.configuration.jwtEnabled !== false) setSession(session);
      return customer.permissions;
    },
  }),

  operation({
    method: 'GET',
    path: 'customers/resources',
    access: 'session',
    fields: { hash: 'text' },
    answer({ world }) {
      const hash = createHash('md5').update(JSON.stringify(world.texts)).digest('hex');
      return { file: { hash, content: world.texts } };
    },
  }),

  operation({
    method: 'GET',
    path: 'customers/checkUpdate',
    access: 'session',
    fields: { version: 'text?', versionBasedList: 'flag?' },
    answer: ({ world }) => ({ update: world.update }),
  }),

  operation({
    method: 'POST',
    path: 'crashlytics/error',
    access: 'anyone',
    fields: { crashError: 'record', crashName: 'text?', crashMessage: 'text?' },
    answer({ world, input }) {
      world.crashReports.push({ name: 'crashError', data: Buffer.from(JSON.stringify(input)) });
    },
  }),

  operation({
    method: 'UPLOAD',
    path: 'crashlytics/error',
    access: 'anyone',
    answer({ world, parts }) {
      const report = parts.find(({ name }) => name === 'crashlytics');
      if (!report?.data.length)
        throw new Refusal('illegal_request_error', { message: 'The report is missing.' });
      world.crashReports.push(report);
      return {};
    },
  }),
];
