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
/** Bundles as they go into releases: made small by the compiler for phones alone. */
const MODULE = /^__d\(function \(.*\n([^]*?)^\},(\d+),\[([\d,]*)\]\);/gm;
const ids = [...code.matchAll(MODULE)].map(([, , id]) => Number(id));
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

/** By which an index hands on what others have, whether anybody takes it or not. */
const HANDS_ON = /get: function \(\) \{\s*return [\w$.]+;\s*\}/g;
/** What may be missing is asked for with a question mark. */
const AT_ONCE = /\brequire\(_dependencyMap\[(\d+)\]\)\.(\w+)(?!\w| *\?)/g;
const KEPT = /^ *var (\w+) = require\(_dependencyMap\[(\d+)\]\);/gm;

/** The places among its needs and the names of what a module takes of others. */
function* readUses(body) {
  const own = body.replace(HANDS_ON, '');
  for (const [, place, name] of own.matchAll(AT_ONCE)) yield [place, name];
  for (const [, variable, place] of own.matchAll(KEPT)) {
    const uses = own.matchAll(new RegExp(`(?<![\\w$.])${variable}\\.(\\w+)(?!\\w| *\\?)`, 'g'));
    for (const [, name] of uses) yield [place, name];
  }
}

/** A module asks for a name only when it uses it: maybe on a page that no journey opens, or under a finger. */
function findMissingNames() {
  const missing = new Set();
  for (const [, body, id, needed] of code.matchAll(MODULE)) {
    if (isIndex(phone.__r(Number(id)))) continue;
    const needs = needed.split(',').map(Number);
    for (const [place, name] of readUses(body)) {
      const exported = phone.__r(needs[place]);
      if (exported && exported[name] === undefined) missing.add(name);
    }
  }
  return [...missing];
}

/** Libraries name these in code that the app never reaches. Whoever adds one has read that code. */
const UNASKED = [
  // The runtime offers them to whoever asks.
  ...['TextDecoderStream', 'TextEncoderStream'],
  // The app says in another way what a finger does, and only by dragging.
  'NativeDetector',
  ...['Fling', 'ForceTouch', 'LongPress', 'Manual', 'Native', 'Pinch', 'Rotation', 'Tap'].map(
    (kind) => `${kind}Gesture`,
  ),
  // Views that move by themselves as they come and go, and styles that nothing here has.
  ...['withDelay', 'withSequence', 'withSpring', 'processBackgroundImage', 'processFilter'],
  // For code beside the app's own thread that is bundled by itself.
  'installNetworking',
  // Only browsers have them, and the library looks first.
  ...['createReactDOMStyle', 'createTextShadowValue', 'createTransformValue'],
  // React Native has it elsewhere.
  'setCustomSourceTransformer',
];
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
