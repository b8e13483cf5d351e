/** Tells two slips that compile: a promise that nobody waits for, and a browser's file that lacks what its twin has. */
import { relative } from 'node:path';
import ts from 'typescript';

const { fileNames, options } = ts.getParsedCommandLineOfConfigFile('tsconfig.json', {}, ts.sys);
const program = ts.createProgram(fileNames, options);
const checker = program.getTypeChecker();
const faults = [];

const tell = (node, fault) => {
  const file = node.getSourceFile();
  const { line } = file.getLineAndCharacterOfPosition(node.getStart());
  faults.push(`${relative('.', file.fileName)}:${line + 1}: ${fault}`);
};

const isFollowed = ({ expression }) =>
  ts.isPropertyAccessExpression(expression) && ['then', 'catch', 'finally'].includes(expression.name.text);

function findPromises(node) {
  const call = ts.isExpressionStatement(node) && node.expression;
  if (call && ts.isCallExpression(call) && !isFollowed(call)) {
    if (checker.getTypeAtLocation(call).getProperty('then'))
      tell(node, 'nobody waits for this promise. Write "await", or "void" where nobody has to.');
  }
  ts.forEachChild(node, findPromises);
}

/** Types aside: those the compiler has compared. */
const exportsOf = (file) =>
  checker
    .getExportsOfModule(checker.getSymbolAtLocation(file))
    .filter((symbol) => {
      const { flags } = symbol.flags & ts.SymbolFlags.Alias ? checker.getAliasedSymbol(symbol) : symbol;
      return flags & ts.SymbolFlags.Value;
    })
    .map(({ name }) => name);

function compareWithTwin(file) {
  const [start, end] = file.fileName.split('.web.');
  const twin = end && (program.getSourceFile(`${start}.ts`) ?? program.getSourceFile(`${start}.tsx`));
  if (!twin) return;
  const held = exportsOf(file);
  for (const name of exportsOf(twin))
    if (!held.includes(name)) tell(file, `browsers need "${name}" as well.`);
}

for (const file of program.getSourceFiles()) {
  if (file.isDeclarationFile || file.fileName.includes('node_modules')) continue;
  if (!file.fileName.includes('.test.')) findPromises(file);
  compareWithTwin(file);
}

if (faults.length) console.log(faults.join('\n'));
process.exitCode = faults.length ? 1 : 0;
