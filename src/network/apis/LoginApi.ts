import { api } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../operation';
import { type Credentials, type LoginAnswer, loginBody } from '../loginBody';

const { signin } = ApiMapping.login;

export const LoginApi = {
  faceAuthenticationLogin: api(signin.faceAuthenticationLogin).record<Fields<'token'>>(),
  /** Takes no caller: a login is never sent again by itself. */
  login: (credentials: Credentials) => api(signin.signin).send<LoginAnswer>(loginBody(credentials), []),
  twoFactorLogin: api(signin.twoFactorLogin).record<Fields<'constraints'>>(),
};
