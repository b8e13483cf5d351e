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

/** Exceptions to the order: earlier folders that `ui` and `cards` must not import from either. */
const FORBIDDEN_IMPORTS = { ui: ['demo', 'connection', 'workflows'], cards: ['workflows'] };

/** Folders that may import types from later folders. At runtime, later folders pass them objects of these types. */
const TYPE_IMPORTS_ALLOWED = ['handles', 'devices'];

const IMPORTS =
  /^(?:import|export)\s+(type\s)?[^;'"]*?'([^']+)'|(typeof\s+)?\b(?:import|require)\(\s*'([^']+)'/gm;

const getFolder = (path) => ORDER.find((folder) => path.startsWith(`src/${folder}/`));
const getArea = (path) => path.match(/^src\/screens\/(\w+)/)?.[1];

function findFault(file, target, isType) {
  const [from, to] = [getFolder(file), getFolder(target)];
  if (!from || !to) return undefined;
  if (from === to && getArea(file) !== getArea(target))
    return 'areas of screens must not import from each other';
  if (isType && TYPE_IMPORTS_ALLOWED.includes(from)) return undefined;
  if (ORDER.indexOf(to) > ORDER.indexOf(from)) return `${from} comes before ${to} in the order`;
  return FORBIDDEN_IMPORTS[from]?.includes(to) ? `${from} must not import from ${to}` : undefined;
}

const faults = readdirSync('src', { recursive: true })
  .filter((name) => /\.tsx?$/.test(name))
  .flatMap((name) => {
    const file = join('src', name);
    return [...readFileSync(file, 'utf8').matchAll(IMPORTS)].flatMap(
      ([, type, staticPath, typeOf, dynamicPath]) => {
        const path = staticPath ?? dynamicPath;
        const target = path.startsWith('@/') ? path.replace('@', 'src') : join(dirname(file), path);
        const fault = /^[@.]\.?\.?\//.test(path) && findFault(file, `${target}/`, !!(type ?? typeOf));
        return fault ? [`${file} imports ${path}: ${fault}`] : [];
      },
    );
  });

if (faults.length)
  console.log(`${faults.join('\n')}\n\nThe order of the folders is defined in scripts/order.mjs.`);
process.exitCode = faults.length ? 1 : 0;
