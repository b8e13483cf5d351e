import { splitByMatches, toSearchPattern } from './logSearch';

test.each([
  ['  ', 'POST /site (1)', ['POST /site (1)']],
  ['post (1', 'POST /site (1)', ['[POST]', ' /site ', '[(1]', ')']],
  ['put', 'POST /site (1)', ['POST /site (1)']],
])('a search for "%s" in "%s" marks %j', (search, line, marked) => {
  expect(
    splitByMatches(line, toSearchPattern(search)).map(({ text, isFound }) => (isFound ? `[${text}]` : text)),
  ).toEqual(marked);
});
