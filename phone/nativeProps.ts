/**
 * Compares the props of native components with their specifications. React Native generates native
 * code from these, which may crash if a value has another type.
 */

import { existsSync } from 'node:fs';
import { join } from 'node:path';

import type { ComponentClass } from 'react';
import { Platform, processColor } from 'react-native';

import { dependencies } from '../package.json';

interface PropType {
  type: string;
  name?: string;
  options?: unknown[];
  elementType?: PropType;
  properties?: Prop[];
}

interface Prop {
  name: string;
  optional: boolean;
  typeAnnotation: PropType;
}

type Props = Record<string, unknown>;

const folders = Object.keys(dependencies).map((name) => {
  const folder = join(__dirname, '../node_modules', name);
  const { codegenConfig } = require(join(folder, 'package.json'));
  return join(folder, codegenConfig?.jsSrcsDir ?? 'src');
});
const codegen = require('@react-native/codegen/lib/cli/combine/combine-js-to-schema');
const { modules } = codegen.combineSchemasInFileList(folders.filter(existsSync), Platform.OS);
const specs = Object.assign({}, ...Object.values<Props>(modules).map((file) => file.components));

const simpleTypes: Record<string, string> = {
  StringTypeAnnotation: 'string',
  BooleanTypeAnnotation: 'boolean',
  EventTypeAnnotation: 'function',
};

function hasType(value: unknown, expected: PropType): boolean {
  const { type, name, options, elementType, properties } = expected;
  if (name === 'ColorPrimitive') return processColor(value as string) != null;
  if (name || type === 'MixedTypeAnnotation') return true;
  if (options) return options.includes(value);
  if (elementType) return Array.isArray(value) && value.every((item) => hasType(item, elementType));
  if (properties) return value instanceof Object && properties.every(isValidIn(value as Props));
  return typeof value === (simpleTypes[type] ?? 'number');
}

const isValidIn = (values: Props) => (prop: Prop) =>
  values[prop.name] === undefined ? prop.optional : hasType(values[prop.name], prop.typeAnnotation);

const problems: Record<string, { value: unknown; expected: PropType }> = {};

function mockNativeComponent(name: string) {
  const { default: mock } = jest.requireActual(
    '@react-native/jest-preset/jest/mockNativeComponent',
  );
  const { props = [], events = [] } = specs[name] ?? {};
  return class extends (mock(name) as ComponentClass<Props>) {
    override render() {
      for (const prop of [...props, ...events] as Prop[]) {
        const value = this.props[prop.name];
        // Native code replaces `null` with the default.
        if (value != null && !hasType(value, prop.typeAnnotation)) {
          problems[`${name}.${prop.name}`] = { value, expected: prop.typeAnnotation };
        }
      }
      return super.render();
    }
  };
}

jest.mock('react-native/Libraries/ReactNative/requireNativeComponent', () => ({
  __esModule: true,
  default: mockNativeComponent,
}));
jest.mock('react-native/Libraries/NativeComponent/NativeComponentRegistry', () => ({
  get: mockNativeComponent,
}));

afterAll(() => expect(problems).toEqual({}));
