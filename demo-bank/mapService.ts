import { existsSync, readFileSync } from 'node:fs';
import type { IncomingHttpHeaders, ServerResponse } from 'node:http';
import { join } from 'node:path';
import { CITIES } from './branches';

const FOLDER = join(__dirname, 'map');
const TYPES: Readonly<Record<string, string>> = {
  json: 'application/json',
  png: 'image/png',
  pbf: 'application/x-protobuf',
};

const SEA = '#CFE2E7';
/** So many cities have the largest numbers of branches. */
const LARGE = 6;

/** Coasts and borders are those of Natural Earth, which belong to nobody. */
const readLand = (): unknown => JSON.parse(readFileSync(join(FOLDER, 'land.json'), 'utf8'));

const cities = () => ({
  type: 'FeatureCollection',
  features: CITIES.map(({ name, spot: [latitude, longitude] }, rank) => ({
    type: 'Feature',
    properties: { name: name.en, rank },
    geometry: { type: 'Point', coordinates: [longitude, latitude] },
  })),
});

const only = (kind: string) => ['==', ['get', 'kind'], kind];
const fill = (id: string, color: string) => ({
  id,
  type: 'fill',
  source: 'land',
  filter: only(id),
  paint: { 'fill-color': color },
});
const line = (id: string, kind: string, color: string) => ({
  id,
  type: 'line',
  source: 'land',
  filter: only(kind),
  paint: { 'line-color': color, 'line-width': ['interpolate', ['linear'], ['zoom'], 4, 0.8, 10, 2.5] },
});

/** A quiet map, so that the places on it are seen first. Whatever it names is here too. */
function writeStyle(address: string): object {
  return {
    version: 8,
    name: 'Zarvin',
    sprite: `${address}sprite`,
    glyphs: `${address}{range}.pbf?font={fontstack}`,
    sources: { land: { type: 'geojson', data: readLand() }, cities: { type: 'geojson', data: cities() } },
    layers: [
      { id: 'sea', type: 'background', paint: { 'background-color': SEA } },
      fill('land', '#ECEEEA'),
      fill('home', '#FAFAF7'),
      {
        id: 'net',
        type: 'fill',
        source: 'land',
        minzoom: 10,
        filter: only('home'),
        paint: { 'fill-pattern': 'net' },
      },
      fill('lake', SEA),
      line('river', 'river', '#BCD6DD'),
      line('coast', 'home', '#A3BBC0'),
      {
        id: 'cities',
        type: 'symbol',
        source: 'cities',
        layout: {
          'icon-image': ['get', 'name'],
          'symbol-sort-key': ['get', 'rank'],
          // Numbers of branches stand on the cities themselves.
          'icon-offset': [
            'step',
            ['zoom'],
            ['case', ['<', ['get', 'rank'], LARGE], ['literal', [0, 52]], ['literal', [0, 40]]],
            9,
            ['literal', [0, 0]],
          ],
        },
      },
    ],
  };
}

/** What a map service does for phones and pages: a style, and the pictures and letters that it names. */
export function serveMap(name: string, { host }: IncomingHttpHeaders, response: ServerResponse): void {
  // A map that was seen once is there without a connection too.
  response.setHeader('Cache-Control', 'max-age=3600');
  const [, ending = ''] = /^[\w@-]+\.(json|png|pbf)$/.exec(name) ?? [];
  const file = join(FOLDER, name);
  if (name === 'style.json') {
    response.writeHead(200, { 'Content-Type': TYPES.json });
    response.end(JSON.stringify(writeStyle(`http://${host}/map/`)));
  } else if (ending && existsSync(file)) {
    response.writeHead(200, { 'Content-Type': TYPES[ending] }).end(readFileSync(file));
  } else {
    response.writeHead(404).end();
  }
}
