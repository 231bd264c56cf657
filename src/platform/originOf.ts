const ADDRESS = /^(https?):\/\/(?:[^/\\?#]*@)?([^/\\?#]+)/i;
const USUAL_PORTS: Readonly<Record<string, string>> = { http: ':80', https: ':443' };

/** The origin of a web address, such as "https://bank.example". Undefined for all other addresses. */
export function originOf(address: string): string | undefined {
  const [, scheme = '', host = ''] = ADDRESS.exec(address.toLowerCase()) ?? [];
  const usualPort = USUAL_PORTS[scheme];
  if (!usualPort) return undefined;
  return `${scheme}://${host.endsWith(usualPort) ? host.slice(0, -usualPort.length) : host}`;
}
