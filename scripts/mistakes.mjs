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

const report = (node, fault) => {
  const file = node.getSourceFile();
  const { line } = file.getLineAndCharacterOfPosition(node.getStart());
  faults.push(`${relative('.', file.fileName)}:${line + 1}: ${fault}`);
};

const resolveAlias = (symbol) =>
  symbol && symbol.flags & ts.SymbolFlags.Alias ? checker.getAliasedSymbol(symbol) : symbol;
const isValue = ({ flags }) => flags & ts.SymbolFlags.Value;

const isHandled = ({ expression }) =>
  ts.isPropertyAccessExpression(expression) && ['then', 'catch', 'finally'].includes(expression.name.text);

function checkPromise(node) {
  const call = ts.isExpressionStatement(node) && node.expression;
  if (call && ts.isCallExpression(call) && !isHandled(call)) {
    if (checker.getTypeAtLocation(call).getProperty('then'))
      report(node, 'this promise is not awaited. Write "await", or "void" if that is intended.');
  }
}

const readJson = (path) => JSON.parse(readFileSync(path, 'utf8'));
const glyphs = new Set([
  ...readJson('src/devices/appearance/iconSelection.json').icons.map(({ properties }) => properties.name),
  ...Object.keys(readJson('src/ui/icons/materialGlyphs.json')),
]);

/** Returns the string literals that an expression may evaluate to. */
function findStringLiterals(node) {
  if (!node) return [];
  if (ts.isJsxExpression(node)) return findStringLiterals(node.expression);
  if (ts.isConditionalExpression(node))
    return [...findStringLiterals(node.whenTrue), ...findStringLiterals(node.whenFalse)];
  return ts.isStringLiteral(node) ? [node] : [];
}

function checkIcon(node) {
  if (!ts.isJsxAttribute(node) && !ts.isPropertyAssignment(node)) return;
  if (!node.getSourceFile().fileName.includes('/src/')) return;
  const name = node.name.getText();
  const isIcon =
    /^icon$|[iI]conName$/.test(name) ||
    (name === 'name' && ts.isJsxAttribute(node) && node.parent.parent.tagName.getText() === 'Icon');
  if (!isIcon) return;
  for (const text of findStringLiterals(node.initializer))
    if (text.text && !glyphs.has(text.text))
      report(text, `the icon font lacks "${text.text}": see docs/adding.md.`);
}

/** Exports of the workflows. `markUsedWorkflow` removes those that other code uses. */
const unused = new Set(
  sources
    .filter(({ fileName }) => fileName.includes('/src/workflows/'))
    .flatMap((file) => checker.getExportsOfModule(checker.getSymbolAtLocation(file)).map(resolveAlias))
    .filter(isValue),
);
const workflowNames = new Set([...unused].map(({ name }) => name));

function markUsedWorkflow(node) {
  if (!ts.isIdentifier(node) || !workflowNames.has(node.text)) return;
  const { parent } = node;
  const isImportOrExport = ts.isImportSpecifier(parent) || ts.isExportSpecifier(parent);
  const isDeclaration = parent.name === node && !ts.isPropertyAccessExpression(parent);
  if (!isImportOrExport && !isDeclaration) unused.delete(resolveAlias(checker.getSymbolAtLocation(node)));
}

function checkNode(node) {
  checkPromise(node);
  checkIcon(node);
  markUsedWorkflow(node);
  ts.forEachChild(node, checkNode);
}

/** Returns the names of the exported values. Types are left out because they don't exist at runtime. */
const getExportNames = (file) =>
  checker
    .getExportsOfModule(checker.getSymbolAtLocation(file))
    .filter((symbol) => isValue(resolveAlias(symbol)))
    .map(({ name }) => name);

function compareWithNativeFile(file) {
  const [start, end] = file.fileName.split('.web.');
  const nativeFile = end && (program.getSourceFile(`${start}.ts`) ?? program.getSourceFile(`${start}.tsx`));
  if (!nativeFile) return;
  const exportNames = getExportNames(file);
  for (const name of getExportNames(nativeFile))
    if (!exportNames.includes(name))
      report(file, `this file lacks the export "${name}" of its native counterpart.`);
}

for (const file of sources) {
  checkNode(file);
  compareWithNativeFile(file);
}
for (const { valueDeclaration } of unused)
  report(valueDeclaration, 'no action starts this workflow: it needs a line in src/workflows/watchers.ts.');

if (faults.length) console.log(faults.join('\n'));
process.exitCode = faults.length ? 1 : 0;
