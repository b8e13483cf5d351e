/** Reports imports that violate the dependency order of the folders in `src`. */
import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

/** Each folder may import only from the folders before it. */
const ORDER = [
  'platform',
  'strings',
  'handles',
  'devices',
  'store',
  'templates',
  'demo',
  'connection',
  'workflows',
  'ui',
  'cards',
  'screens',
  'shell',
  'start',
];

/** Folders that come earlier in the order but still must not be imported. */
const STRANGERS = { ui: ['demo', 'connection', 'workflows'], cards: ['workflows'] };

/** Folders that may import types from later folders, because those pass values to them. */
const TAKE_TYPES = ['handles', 'devices'];

const IMPORTS =
  /^(?:import|export)\s+(type\s)?[^;'"]*?'([^']+)'|(typeof\s+)?\b(?:import|require)\(\s*'([^']+)'/gm;

const folderOf = (path) => ORDER.find((folder) => path.startsWith(`src/${folder}/`));
const areaOf = (path) => path.match(/^src\/screens\/(\w+)/)?.[1];

function faultOf(file, target, isType) {
  const [from, to] = [folderOf(file), folderOf(target)];
  if (!from || !to) return undefined;
  if (from === to && areaOf(file) !== areaOf(target)) return 'one area of screens imports another';
  if (isType && TAKE_TYPES.includes(from)) return undefined;
  if (ORDER.indexOf(to) > ORDER.indexOf(from)) return `${from} stands below ${to}`;
  return STRANGERS[from]?.includes(to) ? `${from} knows nothing of ${to}` : undefined;
}

const faults = readdirSync('src', { recursive: true })
  .filter((name) => /\.tsx?$/.test(name))
  .flatMap((name) => {
    const file = join('src', name);
    return [...readFileSync(file, 'utf8').matchAll(IMPORTS)].flatMap(([, type, named, typeOf, loaded]) => {
      const path = named ?? loaded;
      const target = path.startsWith('@/') ? path.replace('@', 'src') : join(dirname(file), path);
      const fault = /^[@.]\.?\.?\//.test(path) && faultOf(file, `${target}/`, !!(type ?? typeOf));
      return fault ? [`${file} imports ${path}: ${fault}`] : [];
    });
  });

if (faults.length)
  console.log(`${faults.join('\n')}\n\nThe order of the folders stands in scripts/order.mjs.`);
process.exitCode = faults.length ? 1 : 0;
