import { join } from 'node:path';

import ts from 'typescript';

import { arabic } from '.';

test('every default text has an Arabic translation', () => {
  const calls = program
    .getSourceFiles()
    .filter(({ fileName }) => !fileName.includes('node_modules'))
    .flatMap(findTextCalls);
  expect(calls).not.toHaveLength(0);
  expect([...new Set(calls.flatMap(findMissingTexts))]).toEqual([]);
});

const root = join(__dirname, '../../../..');
const { options, fileNames } = ts.parseJsonConfigFileContent(
  ts.readConfigFile(join(root, 'tsconfig.json'), ts.sys.readFile).config,
  ts.sys,
  root,
);
const program = ts.createProgram(
  fileNames.filter((file) => file.startsWith(join(root, 'src')) && !file.includes('.test.')),
  options,
);
const checker = program.getTypeChecker();

/** Calls of `useTexts(screen, component, defaults)` and `readTexts`. */
function findTextCalls(node: ts.Node): ts.CallExpression[] {
  const calls: ts.CallExpression[] = [];
  ts.forEachChild(node, (child) => void calls.push(...findTextCalls(child)));
  const isTextCall =
    ts.isCallExpression(node) && /^(use|read)Texts$/.test(node.expression.getText());
  return isTextCall ? [node, ...calls] : calls;
}

function findMissingTexts(call: ts.CallExpression): string[] {
  const [screen, component, defaults] = call.arguments.flatMap(getArgumentTypes);
  const [screenName = ''] = getLiterals(screen);
  // A section may use the texts of several components.
  const components = getLiterals(component);
  const translations = components.map((name) => arabic[screenName]?.[name]);
  return findMissing(defaults, translations, `${screenName} > ${components.join(' | ')}`);
}

/** Resolves spread tuples: `useTexts(...settingsKey, defaults)`. */
function getArgumentTypes(argument: ts.Expression): readonly ts.Type[] {
  if (!ts.isSpreadElement(argument)) return [checker.getTypeAtLocation(argument)];
  const tuple = checker.getTypeAtLocation(argument.expression);
  return checker.getTypeArguments(tuple as ts.TypeReference);
}

const getLiterals = (type?: ts.Type) =>
  (type?.isUnion() ? type.types : [type]).flatMap((each) =>
    each?.isStringLiteral() ? each.value : [],
  );

function findMissing(defaults: ts.Type | undefined, translations: unknown[], path: string) {
  const missing: string[] = [];
  for (const { name, valueDeclaration } of defaults?.getProperties() ?? []) {
    if (!valueDeclaration || !ts.isPropertyAssignment(valueDeclaration)) continue;
    const { initializer } = valueDeclaration;
    const translated = translations
      .map((texts) => (texts as Record<string, unknown> | undefined)?.[name])
      .filter(Boolean);
    if (ts.isObjectLiteralExpression(initializer)) {
      const nested = checker.getTypeAtLocation(initializer);
      missing.push(...findMissing(nested, translated, `${path} > ${name}`));
    } else if (translated.length === 0 && hasText(initializer)) {
      missing.push(`${path} > ${name}`);
    }
  }
  return missing;
}

/** Ignores placeholders ("{amount}") and identifiers ("track-order"). */
function hasText(node: ts.Node): boolean {
  if (!ts.isStringLiteralLike(node)) return !!ts.forEachChild(node, hasText);
  return /[a-z]/i.test(node.text.replace(/\{\w+\}|^[a-z]+(-[a-z]+)+$/g, ''));
}
