const { createHash } = require('node:crypto');
const path = require('node:path');

/** A page would rather load this much in vain than wait for one more request. */
const request = 10_000;

/** `later` is empty for what runs with the module, and "worker" for what runs beside the page. */
const importsOf = (module) =>
  [...module.dependencies.values()].map(({ absolutePath, data }) => ({
    file: absolutePath,
    later: data.data.asyncType,
  }));

/** For each module that isn't there from the start: the `import()`s that need it. */
function usersOf(modules, there) {
  const users = new Map();
  const starts = [...modules.values()]
    .flatMap(importsOf)
    .filter(({ file, later }) => later && later !== 'worker' && !there.has(file));
  for (const start of new Set(starts.map(({ file }) => file))) {
    const running = new Set([start]);
    for (const module of running) {
      users.set(module, [...(users.get(module) ?? []), start]);
      for (const { file, later } of importsOf(modules.get(module)))
        if (!later && modules.has(file) && !there.has(file)) running.add(file);
    }
  }
  return users;
}

/** Modules that are needed together share a script, and so do others as long as that saves more than it costs. */
function scriptsOf(users, sizeOf) {
  const groups = {};
  for (const [file, starts] of users) {
    const group = (groups[starts.join()] ??= { users: new Set(starts), files: [], size: 0 });
    group.files.push(file);
    group.size += sizeOf(file);
  }
  const cost = (script) => script.users.size * (script.size + request);
  const scripts = [];
  for (const group of Object.values(groups).sort((a, b) => b.users.size - a.users.size || b.size - a.size)) {
    let [most, place, joined] = [0, scripts.length, group];
    scripts.forEach((script, at) => {
      const both = {
        users: new Set([...script.users, ...group.users]),
        files: [...script.files, ...group.files],
        size: script.size + group.size,
      };
      const saved = cost(script) + cost(group) - cost(both);
      if (saved > most) [most, place, joined] = [saved, at, both];
    });
    scripts[place] = joined;
  }
  return scripts;
}

/**
 * Lays the browser's scripts out anew. The bundler (@expo/metro-config 58.0.29) puts all that two pages share into the
 * first script, which would grow with every page. Here that one keeps what the first page needs, and tells `load.js`
 * where the rest is.
 */
function layOut(artifacts, entry, modules, idOf) {
  const all = artifacts.filter(({ type }) => type === 'js');
  const startingWith = (file) => all.find(({ metadata }) => metadata.modulePaths[0] === file);
  const first = startingWith(entry);
  const runtime = all.find(({ filename }) => filename.includes('__expo-metro-runtime'));
  const workers = [...modules.values()].flatMap(importsOf).filter(({ later }) => later === 'worker');
  const kept = new Set([first, runtime, ...workers.map(({ file }) => startingWith(file))]);
  const replaced = all.filter((script) => !kept.has(script));
  /** Modules also name the scripts that they import, and most of those are no more. */
  const withoutNames = (source) =>
    source.replace(/"\d+":"\/([^"]+\.js)",?/g, (pair, filename) =>
      replaced.some((script) => script.filename === filename) ? '' : pair,
    );

  const texts = new Map();
  for (const { source, metadata } of replaced) {
    const files = metadata.modulePaths.toSorted((a, b) => idOf(a) - idOf(b));
    const written = withoutNames(source).split(/\n(?=__d\()/);
    if (written.length !== files.length)
      throw new Error('The bundler no longer starts a line with each module.');
    files.forEach((file, place) => texts.set(file, written[place]));
  }

  /** Its name changes with its content: browsers keep it for good. */
  const made = (name, source, isAsync) => {
    const hash = createHash('md5').update(source).digest('hex');
    const filename = `${path.dirname(runtime.filename)}/${name}-${hash}.js`;
    return { type: 'js', filename, originFilename: name, source, metadata: { isAsync, requires: [] } };
  };
  const users = usersOf(modules, new Set(first.metadata.modulePaths));
  const scripts = scriptsOf(users, (file) => texts.get(file).length);
  const pages = scripts.map(({ users: [start, ...others], files }) =>
    made(
      others.length ? 'shared' : path.parse(start).name,
      `//# allFunctionsCalledOnLoad\n${files.map((file) => texts.get(file)).join('\n')}`,
      true,
    ),
  );
  const needs = {};
  scripts.forEach((script, place) =>
    script.users.forEach((start) => (needs[idOf(start)] ??= []).push(place)),
  );
  const places = JSON.stringify({ names: pages.map(({ filename }) => `/${filename}`), needs });

  return [
    ...artifacts.filter((file) => !all.includes(file)),
    // The page may ask for both again while they are on their way: only the first run of each counts.
    made('runtime', `if(!globalThis.__scripts){${runtime.source}\nglobalThis.__scripts=${places};}`, false),
    // Chromium then compiles it beside the page while it loads, and not function by function as it runs.
    made('index', `//# allFunctionsCalledOnLoad\n${withoutNames(first.source)}`, false),
    ...[...kept].filter((script) => script !== first && script !== runtime),
    ...pages,
  ];
}

module.exports = (serialize) => async (entry, polyfills, graph, options) => {
  const output = await serialize(entry, polyfills, graph, options);
  // Phones get one whole script, and so does a browser while the app is being developed.
  if (!output.artifacts || graph.transformOptions.platform !== 'web') return output;
  const idOf = (file) => options.createModuleId(file, { platform: 'web', environment: 'client' });
  return { ...output, artifacts: layOut(output.artifacts, entry, graph.dependencies, idOf) };
};
