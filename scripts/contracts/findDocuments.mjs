/*
 * Finds the GraphQL documents in TypeScript modules and follows their interpolated fragments
 * across files. Reading a module records its imports and tagged templates without running any
 * code. The GraphQL inside is parsed only when its definitions are first asked for, and fragments
 * are looked up by name through the recorded imports.
 */
import { existsSync, readFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { dirname, join, relative, resolve } from 'node:path'
import { parse, Source } from 'graphql'
import { placeOfDocument, report } from './problems.mjs'

const ts = createRequire(import.meta.url)('typescript') // an ES import of it costs 0.3 s more

export const contractOfTag = { gql: 'v1', graphql: 'v2' }
const tagModules = /^@wisp\/data(\/documents)?$|^(\.\.?\/)+documents$/
/**
 * Modules by file path. Reading a file once also gives each document a single object, which the
 * set in gatherParts relies on to recognise repeats.
 */
const modules = new Map()

/** A module's documents and imports. Uses only TypeScript's parser, which tolerates half-written files. */
export function readModule(file) {
  if (modules.has(file)) return modules.get(file)
  const text = readFileSync(file, 'utf8')
  const module = { file, documents: new Map(), imports: new Map() }
  modules.set(file, module)
  // Skips the parser for files that mention neither tag. Their imports stay empty too.
  if (!/\b(gql|graphql)\b/.test(text)) return module
  const kind = file.endsWith('x') ? ts.ScriptKind.TSX : ts.ScriptKind.TS
  const source = ts.createSourceFile(file, text, ts.ScriptTarget.Latest, true, kind)
  // The walk follows source order, so imports must stand above the documents that use them.
  // forEachChild stops at a truthy result, so the two readers must return nothing.
  const visit = (node) => {
    if (ts.isImportDeclaration(node)) return readImport(module, node)
    if (isDocument(module, node)) return readDocument(module, source, node)
    ts.forEachChild(node, visit)
  }
  visit(source)
  return module
}

function readImport(module, node) {
  const named = node.importClause?.namedBindings
  if (!named || !ts.isNamedImports(named)) return
  for (const item of named.elements)
    module.imports.set(item.name.text, {
      from: node.moduleSpecifier.text,
      name: (item.propertyName ?? item.name).text,
    })
}

function isDocument(module, node) {
  if (!ts.isVariableDeclaration(node) || !node.initializer) return false
  if (!ts.isTaggedTemplateExpression(node.initializer)) return false
  const tag = node.initializer.tag.getText()
  return Boolean(contractOfTag[tag] && tagModules.test(module.imports.get(tag)?.from ?? ''))
}

function readDocument(module, source, node) {
  const { tag, template, typeArguments } = node.initializer
  const parts = []
  let body = template.text ?? template.head.text
  for (const span of template.templateSpans ?? []) {
    // The 3 stands for the characters of "${" and "}": `${cardParts}` becomes 9 + 3 = 12 spaces.
    parts.push(span.expression.getText())
    // Padding with spaces keeps the later column numbers correct.
    body += ' '.repeat(span.expression.getWidth() + 3) + span.literal.text
  }
  module.documents.set(node.name.text, {
    file: module.file,
    line: source.getLineAndCharacterOfPosition(template.getStart()).line + 1,
    tag: tag.getText(),
    body,
    parts,
    typeArguments: (typeArguments ?? []).map((type) => type.getText()),
  })
}

/**
 * The result is kept on the document. The line offset lets placeOf turn a node's position into a
 * line of the module.
 */
export const definitionsOf = (document) =>
  (document.definitions ??= parse(
    new Source(document.body, relative('.', document.file), { line: document.line, column: 1 }),
  ).definitions)

/** All fragment documents that a document interpolates as ${parts}, recursively. */
export function gatherParts(module, document, all = new Set()) {
  for (const part of document.parts) {
    const [owner, fragment] = findDocument(module, part)
    if (!fragment) report(placeOfDocument(document), `\${${part}} is no document`)
    else if (!all.has(fragment)) {
      // Added before the recursion, so fragments that refer to each other do not loop. The search
      // goes on in the owner, whose imports give the fragment's own parts their meaning.
      all.add(fragment)
      gatherParts(owner, fragment, all)
    }
  }
  return all
}

function findDocument(module, name) {
  if (module.documents.has(name)) return [module, module.documents.get(name)]
  const item = module.imports.get(name)
  const file = item && locate(module.file, item.from)
  return file ? findDocument(readModule(file), item.name) : []
}

function locate(from, specifier) {
  const base = specifier.startsWith('@/')
    ? resolve('src', specifier.slice(2))
    : specifier.startsWith('@wisp/')
      ? resolve('src/wisp', specifier.slice(6))
      : resolve(dirname(from), specifier)
  // Undefined when no such file exists, as for an installed package; findDocument then returns an
  // empty pair.
  return [`${base}.ts`, `${base}.tsx`, join(base, 'index.ts')].find(existsSync)
}
