#!/bin/sh
# Adds outlines: add-icons.sh icons.json|stamps.json NAME... (names as on game-icons.net; needs npm and node)
# icons.json: what the game shows as an icon. stamps.json: what only occurs in pictures.
set -eu
here=$(cd "$(dirname "$0")" && pwd)
work=$(mktemp -d)
trap 'rm -rf "$work"' EXIT
npm install --silent --no-audit --no-fund --prefix "$work" @iconify-json/game-icons
node - "$work/node_modules/@iconify-json/game-icons/icons.json" "$here/$1" "$@" <<'SCRIPT'
const fs = require('fs');
const [source, target, , ...names] = process.argv.slice(2);
const { icons } = JSON.parse(fs.readFileSync(source));
const kept = JSON.parse(fs.readFileSync(target));
for (const name of names) {
  if (!icons[name]) { console.error(`There is no icon "${name}".`); process.exitCode = 1; continue; }
  kept[name] = [...icons[name].body.matchAll(/ d="([^"]+)"/g)].map(m => m[1]).join('');
}
fs.writeFileSync(target, JSON.stringify(Object.fromEntries(Object.entries(kept).sort(([a], [b]) => a < b ? -1 : 1)), null, 2) + '\n');
SCRIPT
