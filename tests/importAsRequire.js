/** Plain Node runs a test's modules in a place of their own, where `import()` finds none. */
module.exports = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => require(PATH))');
  return {
    visitor: {
      CallExpression(path) {
        if (path.get('callee').isImport()) path.replaceWith(load({ PATH: path.node.arguments[0] }));
      },
    },
  };
};
