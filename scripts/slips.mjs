/**
 * Reports mistakes that the compiler accepts: promises that nothing awaits, icons missing from the font, workflows that
 * no action starts, and `.web` files that lack an export of their native counterpart.
 */
import { readFileSync } from 'node:fs';
import { relative } from 'node:path';
import ts from 'typescript';

const { fileNames, options } = ts.getParsedCommandLineOfConfigFile('tsconfig.json', {}, ts.sys);
const program = ts.createProgram(fileNames, options);
const checker = program.getTypeChecker();
const sources = program
  .getSourceFiles()
  .filter(({ isDeclarationFile, fileName }) => !isDeclarationFile && !/node_modules|\.test\./.test(fileName));
const faults = [];

const tell = (node, fault) => {
  const file = node.getSourceFile();
  const { line } = file.getLineAndCharacterOfPosition(node.getStart());
  faults.push(`${relative('.', file.fileName)}:${line + 1}: ${fault}`);
};

const resolved = (symbol) =>
  symbol && symbol.flags & ts.SymbolFlags.Alias ? checker.getAliasedSymbol(symbol) : symbol;
const isValue = ({ flags }) => flags & ts.SymbolFlags.Value;

const isFollowed = ({ expression }) =>
  ts.isPropertyAccessExpression(expression) && ['then', 'catch', 'finally'].includes(expression.name.text);

function findPromise(node) {
  const call = ts.isExpressionStatement(node) && node.expression;
  if (call && ts.isCallExpression(call) && !isFollowed(call)) {
    if (checker.getTypeAtLocation(call).getProperty('then'))
      tell(node, 'nobody waits for this promise. Write "await", or "void" where nobody has to.');
  }
}

const readJson = (path) => JSON.parse(readFileSync(path, 'utf8'));
const glyphs = new Set([
  ...readJson('src/devices/appearance/iconSelection.json').icons.map(({ properties }) => properties.name),
  ...Object.keys(readJson('src/ui/icons/materialGlyphs.json')),
]);

/** Returns the string literals that an expression may evaluate to. */
function textsIn(node) {
  if (!node) return [];
  if (ts.isJsxExpression(node)) return textsIn(node.expression);
  if (ts.isConditionalExpression(node)) return [...textsIn(node.whenTrue), ...textsIn(node.whenFalse)];
  return ts.isStringLiteral(node) ? [node] : [];
}

function findIcon(node) {
  if (!ts.isJsxAttribute(node) && !ts.isPropertyAssignment(node)) return;
  if (!node.getSourceFile().fileName.includes('/src/')) return;
  const name = node.name.getText();
  const isIcon =
    /^icon$|[iI]conName$/.test(name) ||
    (name === 'name' && ts.isJsxAttribute(node) && node.parent.parent.tagName.getText() === 'Icon');
  if (!isIcon) return;
  for (const text of textsIn(node.initializer))
    if (text.text && !glyphs.has(text.text))
      tell(text, `the icon font has no "${text.text}": see docs/adding.md.`);
}

/** Exports of the workflows that no other code has been found to use yet. */
const unused = new Set(
  sources
    .filter(({ fileName }) => fileName.includes('/src/workflows/'))
    .flatMap((file) => checker.getExportsOfModule(checker.getSymbolAtLocation(file)).map(resolved))
    .filter(isValue),
);
const offered = new Set([...unused].map(({ name }) => name));

function findUse(node) {
  if (!ts.isIdentifier(node) || !offered.has(node.text)) return;
  const { parent } = node;
  const isPassedOn = ts.isImportSpecifier(parent) || ts.isExportSpecifier(parent);
  const isDeclared = parent.name === node && !ts.isPropertyAccessExpression(parent);
  if (!isPassedOn && !isDeclared) unused.delete(resolved(checker.getSymbolAtLocation(node)));
}

function findSlips(node) {
  findPromise(node);
  findIcon(node);
  findUse(node);
  ts.forEachChild(node, findSlips);
}

/** Returns the names of the exported values. Types are left out because they don't exist at runtime. */
const exportsOf = (file) =>
  checker
    .getExportsOfModule(checker.getSymbolAtLocation(file))
    .filter((symbol) => isValue(resolved(symbol)))
    .map(({ name }) => name);

function compareWithTwin(file) {
  const [start, end] = file.fileName.split('.web.');
  const twin = end && (program.getSourceFile(`${start}.ts`) ?? program.getSourceFile(`${start}.tsx`));
  if (!twin) return;
  const held = exportsOf(file);
  for (const name of exportsOf(twin))
    if (!held.includes(name)) tell(file, `browsers need "${name}" as well.`);
}

for (const file of sources) {
  findSlips(file);
  compareWithTwin(file);
}
for (const { valueDeclaration } of unused)
  tell(valueDeclaration, 'no action starts this workflow: it needs a line in src/workflows/watchers.ts.');

if (faults.length) console.log(faults.join('\n'));
process.exitCode = faults.length ? 1 : 0;
