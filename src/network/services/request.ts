import { User } from '#/models/User';
import { Networking } from '../Networking';
import { Request } from '../operation';

type Headers = Readonly<Record<string, string>>;

export function sessionCookie(): Headers {
  const { authKey } = User.getInstance();
  return authKey ? { Cookie: authKey } : {};
}

export const get = <Answer = unknown>(path: string, headers?: Headers) =>
  new Request<Answer>((query, retry) =>
    Networking.get(path, query, { ...sessionCookie(), ...headers }, ...retry),
  );

export const post = <Answer = unknown>(path: string) =>
  new Request<Answer>((body, retry) => Networking.post(path, body, sessionCookie(), ...retry));
