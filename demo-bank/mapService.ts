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

const COLOURS = {
  light: { sea: '#CFE2E7', land: '#ECEEEA', home: '#FAFAF7', river: '#BCD6DD', coast: '#A3BBC0' },
  dark: { sea: '#16262B', land: '#1E2223', home: '#262B2D', river: '#1C3138', coast: '#4A5F65' },
} as const;
type Display = keyof typeof COLOURS;

/** This many cities have the most branches, so the numbers drawn on them take the most room. */
const LARGE = 6;

/** Coasts and borders come from Natural Earth, which is in the public domain. */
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

/** The style of a plain map, on which the branches stand out. All files that it names are served here too. */
function writeStyle(address: string, display: Display): object {
  const colours = COLOURS[display];
  return {
    version: 8,
    name: 'Zarvin',
    sprite: `${address}sprite-${display}`,
    glyphs: `${address}{range}.pbf?font={fontstack}`,
    sources: { land: { type: 'geojson', data: readLand() }, cities: { type: 'geojson', data: cities() } },
    layers: [
      { id: 'sea', type: 'background', paint: { 'background-color': colours.sea } },
      fill('land', colours.land),
      fill('home', colours.home),
      {
        id: 'net',
        type: 'fill',
        source: 'land',
        minzoom: 10,
        filter: only('home'),
        paint: { 'fill-pattern': 'net' },
      },
      fill('lake', colours.sea),
      line('river', 'river', colours.river),
      line('coast', 'home', colours.coast),
      {
        id: 'cities',
        type: 'symbol',
        source: 'cities',
        layout: {
          'icon-image': ['get', 'name'],
          'symbol-sort-key': ['get', 'rank'],
          // The app draws the number of branches on the city itself, so the city's name stands below.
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

/** Stands in for a map service: serves styles, and the pictures and letters that they name. */
export function serveMap(name: string, { host }: IncomingHttpHeaders, response: ServerResponse): void {
  // Lets the app show a map without a connection if it was loaded before.
  response.setHeader('Cache-Control', 'max-age=3600');
  const [, ending = ''] = /^[\w@-]+\.(json|png|pbf)$/.exec(name) ?? [];
  const file = join(FOLDER, name);
  const [, display] = /^style-(light|dark)\.json$/.exec(name) ?? [];
  if (display) {
    response.writeHead(200, { 'Content-Type': TYPES.json });
    response.end(JSON.stringify(writeStyle(`http://${host}/map/`, display as Display)));
  } else if (ending && existsSync(file)) {
    response.writeHead(200, { 'Content-Type': TYPES[ending] }).end(readFileSync(file));
  } else {
    response.writeHead(404).end();
  }
}
