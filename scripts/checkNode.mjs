// Imported before all else: on an older Node the scripts would end in an error that names no cause.
const [major = 0, minor = 0] = process.versions.node.split('.').map(Number);

if (major < 20 || (major === 20 && minor < 19)) {
  console.error(`Node 20.19 or newer is needed, and this is ${process.versions.node}.`);
  process.exit(1);
}
