import { existsSync, readdirSync, readFileSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { dirname, extname, join, normalize } from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';
import type { Edition } from '../editions/readEditions';
import type { BuildConfig } from '../src/platform/buildConfigTypes';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.woff2': 'font/woff2',
};
const COMPRESSED = new Set(['.css', '.html', '.js', '.json', '.svg', '.ttf']);

const POLICY = [
  "default-src 'self'",
  // Widgets are pages of other companies. The demo bank's widgets come from this machine under its other name,
  // localhost or 127.0.0.1.
  "frame-src 'self' http://localhost:* http://127.0.0.1:*",
  "style-src 'self' 'unsafe-inline'",
  // The app reads files that the customer picks from "blob:" addresses.
  "connect-src 'self' blob:",
  "img-src 'self' data: blob:",
  "font-src 'self' data:",
  "media-src 'self' blob:",
  "worker-src 'self' blob:",
  "object-src 'none'",
  "base-uri 'none'",
  // Another site could show the app in an invisible frame, and the customer would tap buttons that he doesn't see.
  "frame-ancestors 'self'",
].join('; ');

const brotli = promisify(brotliCompress);
const zip = promisify(gzip);

interface PageOptions {
  /** Folder of the project, where each edition keeps its pictures. */
  readonly root: string;
  /** Folder of the built page. */
  readonly folder: string;
  readonly editions: readonly Edition[];
  /** Build values that only the running server knows, such as the bank's public key. */
  readonly build: BuildConfig;
  /** Scripts that the page loads beside the app, such as the demo bank's panel. */
  readonly companions?: readonly string[];
  /** Address of the app's code on the development server. A built page names its own scripts. */
  readonly code?: string;
}

/** Below this path is the code of the screens, which a page fetches as it needs them. */
const CODE = '/_expo/';

/** Below this path every edition with a look of its own has a folder with all pictures. */
const FACES = '/faces/';

/** A `<` in a value could close the element that contains it. */
const embed = (value: unknown): string => JSON.stringify(value).replaceAll('<', '\\u003c');

const escapeHtml = (text: string): string => text.replace(/[&<>"]/g, (char) => `&#${char.charCodeAt(0)};`);

function writePage(
  template: string,
  edition: Edition,
  extra: BuildConfig,
  companions: readonly string[],
): string {
  const build: BuildConfig = { ...edition.build, ...extra };
  const favicon = build.PICTURES ? `${build.PICTURES}favicon.svg` : '/favicon.svg';
  const rtl = build.DEFAULT_IS_RTL === 'true';
  const language = (build.DEFAULT_LANGUAGE ?? 'en').split('_')[0];
  const values = `<script type="application/json" id="build-config">${embed(build)}</script>`;
  // These scripts come last, so that the app doesn't wait for them.
  const beside = companions.map((source) => `  <script src="${source}" defer></script>\n  `).join('');
  return template
    .replace('<html lang="en">', `<html lang="${language}" dir="${rtl ? 'rtl' : 'ltr'}">`)
    .replace('href="/favicon.svg"', `href="${favicon}"`)
    .replace(/<title>[^<]*<\/title>/, () => `<title>${escapeHtml(edition.phone.name)}</title>`)
    .replace('</head>', () => `  ${values}\n  </head>`)
    .replace('</body>', () => `${beside}</body>`);
}

/** Serves the one built page under the path of every edition. Returns false for all other requests. */
export function createPageServer({ root, folder, editions, build, companions = [], code }: PageOptions) {
  const built = readFileSync(join(folder, 'index.html'), 'utf8');
  const template = code ? built.replace('</body>', `<script src="${code}" defer></script></body>`) : built;
  // The development server sends changed code as text, which the page must be allowed to run.
  const policy = code ? `${POLICY}; script-src 'self' 'unsafe-eval'` : POLICY;
  const faces = new Map(
    editions
      .map(({ face, drawn }) => [face, join(root, drawn)] as const)
      .filter(([, drawn]) => existsSync(join(drawn, 'light'))),
  );
  const pages = new Map(
    editions.map((edition) => {
      const values = faces.has(edition.face) ? { ...build, PICTURES: `${FACES}${edition.face}/` } : build;
      return [edition.page, Buffer.from(writePage(template, edition, values, companions))];
    }),
  );
  for (const edition of editions.filter(({ name }) => name === 'zarvin' || name === 'zarvin-en')) {
    const gallery = writePage(template, edition, { ...build, GALLERY: 'true' }, []);
    pages.set(`${edition.page}gallery`, Buffer.from(gallery));
  }
  /** The folders of all builds. A page that was opened before a release still needs the code of its own build. */
  const listEarlier = (): string[] => {
    const builds = dirname(folder);
    return readdirSync(builds).map((name) => join(builds, name));
  };
  function findFile(pathname: string): string | undefined {
    const [, face = '', picture = ''] = /^\/faces\/([^/]+)(\/.+)$/.exec(pathname) ?? [];
    const drawn = faces.get(face);
    const places = drawn
      ? [
          [drawn, picture],
          [join(folder, 'pictures'), picture],
        ]
      : [[folder, pathname]];
    if (pathname.startsWith(CODE)) places.push(...listEarlier().map((build) => [build, pathname]));
    return places
      .filter(([place = '', name = '']) => normalize(join(place, name)).startsWith(join(place, '/')))
      .map(([place = '', name = '']) => join(place, name))
      .find((path) => statSync(path, { throwIfNoEntry: false })?.isFile());
  }

  const packed = new Map<string, Promise<Buffer>>();

  async function send(
    request: IncomingMessage,
    response: ServerResponse,
    name: string,
    body: Buffer,
    cache: string,
  ) {
    const extension = extname(name);
    const accepted = String(request.headers['accept-encoding'] ?? '');
    const encoding = !COMPRESSED.has(extension)
      ? undefined
      : /\bbr\b/.test(accepted)
        ? 'br'
        : /\bgzip\b/.test(accepted)
          ? 'gzip'
          : undefined;
    let content = body;
    if (encoding) {
      const key = `${encoding}:${name}`;
      const pack = () =>
        encoding === 'br' ? brotli(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }) : zip(body);
      const made = packed.get(key) ?? pack();
      packed.set(key, made);
      content = await made;
    }
    response.writeHead(200, {
      'Content-Type': TYPES[extension] ?? 'application/octet-stream',
      'Content-Length': content.length,
      'Cache-Control': cache,
      'Content-Security-Policy': policy,
      'Referrer-Policy': 'no-referrer',
      'X-Content-Type-Options': 'nosniff',
      // Lets frames without an origin use the app's fonts.
      ...(extension === '.woff2' && { 'Access-Control-Allow-Origin': '*' }),
      Vary: 'Accept-Encoding',
      ...(encoding && { 'Content-Encoding': encoding }),
    });
    response.end(request.method === 'HEAD' ? undefined : content);
  }

  return async function serve(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    if (request.method !== 'GET' && request.method !== 'HEAD') return false;
    const { pathname } = new URL(request.url ?? '/', 'http://localhost');
    if (!/^[\w./-]*$/.test(pathname) || pathname.endsWith('/index.html')) return false;
    const page = pages.get(pathname);
    if (page) {
      await send(request, response, `${pathname}index.html`, page, 'no-cache');
      return true;
    }
    if (pages.has(`${pathname}/`)) {
      response.writeHead(302, { Location: `${pathname}/` }).end();
      return true;
    }
    const path = findFile(pathname);
    if (!path) return false;
    await send(request, response, path, readFileSync(path), 'public, max-age=31536000, immutable');
    return true;
  };
}
