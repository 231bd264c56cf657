// node scripts/runBundle.mjs FILE: runs each module of a bundle for phones once, before stand-ins for native code. A
// library that lacks a part left out of the bundle, modules that need each other in a circle, and names that the app
// takes of what was left out, show here.
import { readFileSync } from 'node:fs';
import { createPhone, runCode } from './bundlePhone.mjs';

const phone = createPhone();
const code = readFileSync(process.argv[2], 'utf8');
runCode(phone, code);

// The runtime reports what fails in a module instead of throwing it.
const faults = new Set();
phone.ErrorUtils.reportFatalError = (error) => faults.add(String(error?.stack ?? error));
const ids = [...code.matchAll(/\},(\d+),\[[\d,]*\]\);/g)].map(([, id]) => Number(id));
// Only the runtime's own getter may load it, and that has happened by now.
const isOfRuntime = (fault) => fault.includes('[as structuredClone]');
for (const id of ids) {
  try {
    phone.__r(id);
  } catch (error) {
    faults.add(String(error?.stack ?? error));
  }
}

/** Names all that React Native has, whether anybody takes it or not. */
const isIndex = (exported) => Object.hasOwn(Object(exported), 'AppRegistry');

/** A module of the app asks for a name only when it uses it: maybe on a page that no journey opens. */
function findMissingNames() {
  const missing = [];
  const modules = code.matchAll(/__d\(function\(([^)]*)\)\{(.*)\},(\d+),\[([\d,]*)\]\);/g);
  for (const [, parameters, body, id, needed] of modules) {
    if (isIndex(phone.__r(Number(id)))) continue;
    const [, load, , , , , needs] = parameters.split(',');
    // What may be missing is asked for with a question mark.
    const uses = new RegExp(`\\b${load}\\(${needs}\\[(\\d+)\\]\\)\\.(\\w+)(?![\\w?])`, 'g');
    for (const [, place, name] of body.matchAll(uses)) {
      const exported = phone.__r(Number(needed.split(',')[place]));
      if (exported && exported[name] === undefined) missing.push(name);
    }
  }
  return missing;
}

/** The runtime offers them to whoever asks, and nobody does. */
const UNASKED = ['TextDecoderStream', 'TextEncoderStream'];
const missing = findMissingNames().filter((name) => !UNASKED.includes(name));

/** The library for files puts its addresses together by changing parts of them, which React Native's own can't. */
function joinsAddresses() {
  const address = new phone.URL('file:///cache');
  return (
    Reflect.set(address, 'pathname', '/cache/receipt.png') && String(address) === 'file:///cache/receipt.png'
  );
}

const found = [...faults].filter((fault) => !isOfRuntime(fault));
if (!joinsAddresses()) found.push('Addresses of files come out wrong.');
if (missing.length) found.push(`The bundle lacks ${missing.join(', ')}: see metro.config.js.`);
if (ids.length < 1000) found.push(`Only ${ids.length} modules were found.`);
if (found.length) console.error(found.slice(0, 5).join('\n\n').slice(0, 4000));
process.exit(found.length ? 1 : 0);
