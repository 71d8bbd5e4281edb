module.exports = () => globalThis.sandbox.kill('SIGKILL');
