import jsep, { type CoreExpression, type Expression } from 'jsep';

type Value = string | number | boolean;

// biome-ignore lint/suspicious/noExplicitAny: the templates rely on operators that convert their operands
const BINARY = new Map<string, (a: any, b: any) => Value>([
  ['+', (a, b) => a + b],
  ['-', (a, b) => a - b],
  ['*', (a, b) => a * b],
  ['/', (a, b) => a / b],
  ['%', (a, b) => a % b],
  ['&', (a, b) => a & b],
  ['|', (a, b) => a | b],
  ['^', (a, b) => a ^ b],
  ['<<', (a, b) => a << b],
  ['>>', (a, b) => a >> b],
  ['>>>', (a, b) => a >>> b],
  // biome-ignore lint/suspicious/noDoubleEquals: the templates may rely on loose equality
  ['==', (a, b) => a == b],
  // biome-ignore lint/suspicious/noDoubleEquals: the templates may rely on loose equality
  ['!=', (a, b) => a != b],
  ['===', (a, b) => a === b],
  ['!==', (a, b) => a !== b],
  ['<', (a, b) => a < b],
  ['<=', (a, b) => a <= b],
  ['>', (a, b) => a > b],
  ['>=', (a, b) => a >= b],
  ['&&', (a, b) => a && b],
  ['||', (a, b) => a || b],
]);

const UNARY = new Map<string, (a: Value) => Value>([
  ['-', (a) => -a],
  ['+', (a) => +a],
  ['~', (a) => ~a],
  ['!', (a) => !a],
]);

/**
 * Evaluates an expression from an untrusted source. Only literals and operators are supported: names, calls, members
 * and everything else throw.
 */
export const evaluateExpression = (source: string): Value => evaluateNode(jsep(source));

function evaluateNode(expression: Expression): Value {
  const node = expression as CoreExpression;
  switch (node.type) {
    case 'Literal':
      return node.value as Value;
    case 'UnaryExpression':
      return findOperation(UNARY, node.operator)(evaluateNode(node.argument));
    case 'BinaryExpression':
      return findOperation(BINARY, node.operator)(evaluateNode(node.left), evaluateNode(node.right));
    case 'ConditionalExpression':
      return evaluateNode(evaluateNode(node.test) ? node.consequent : node.alternate);
    default:
      throw new SyntaxError(`${node.type} isn't allowed here`);
  }
}

function findOperation<Operation>(table: ReadonlyMap<string, Operation>, operator: string): Operation {
  const found = table.get(operator);
  if (!found) throw new SyntaxError(`${operator} isn't allowed here`);
  return found;
}
