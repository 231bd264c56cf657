import { api, ApiManager } from '../ApiManager';
import { ApiMapping } from '../ApiMapping';
import type { Fields } from '../fields';
import { type Credentials, type LoginAnswer, loginBody } from '../loginBody';

const { signin } = ApiMapping.login;

export const LoginApi = {
  faceAuthenticationLogin: api(signin.faceAuthenticationLogin).record<Fields<'token'>>(),
  login: (credentials: Credentials) =>
    ApiManager.call<LoginAnswer>(signin.signin, loginBody(credentials), {}, 'never'),
  twoFactorLogin: api(signin.twoFactorLogin).record<Fields<'constraints'>>(),
};
