import { spawn } from 'node:child_process';

/** Runs a command. Resolves to its exit code, its output and its duration in seconds. */
export function run(command, args, env = {}, cwd = '.') {
  const startTime = Date.now();
  return new Promise((resolve) => {
    const child = spawn(command, args, {
      cwd,
      env: { ...process.env, ...env },
      stdio: ['ignore', 'pipe', 'pipe'],
    });
    let output = '';
    const collect = (chunk) => {
      output += chunk;
    };
    child.stdout.on('data', collect);
    child.stderr.on('data', collect);
    child.on('error', (error) => resolve({ code: 1, output: String(error), seconds: 0 }));
    child.on('close', (code) =>
      resolve({ code: code ?? 1, output, seconds: Math.round((Date.now() - startTime) / 1000) }),
    );
  });
}
