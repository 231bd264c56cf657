import { randomBytes } from 'node:crypto';
import { operation } from '../operation';
import { Refusal } from '../refusal';

const BOTH = ['NAMAD', 'ETEMAD'];

export const signingOperations = [
  operation({
    method: 'GET',
    path: 'digitalSignature/certificateAuthorityMap',
    access: 'session',
    answer: () => ({ twoPhaseLoginWithDigitalSignature: BOTH }),
  }),

  operation({
    method: 'POST',
    path: 'digitalSignature/generateRawData',
    access: 'session',
    fields: { serviceName: 'text?', serviceInfo: 'record?' },
    answer({ input, session, customer }) {
      if (!customer) throw new Refusal('constraint_permission_error');
      const rawData = randomBytes(24).toString('base64');
      session.toSign = { service: input.serviceName, rawData, info: input.serviceInfo };
      return { digitalSignatureInfo: { rawData } };
    },
  }),
];
