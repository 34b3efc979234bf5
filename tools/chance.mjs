// Plays the stories of `src/testing/chance/` with new mishaps, for so many seconds: `npm run chance -- points cards 300`. What
// fails is told with its shortest sequence, and `npm run chance -- points '[…]'` plays that one again.
import { spawnSync } from 'node:child_process';

const words = process.argv.slice(2);
const stories = words.filter((word) => /^[a-z]/.test(word));
const [steps] = words.filter((word) => word.startsWith('['));
const seconds = Number(words.find((word) => Number(word)) ?? 60);

const files = stories.length
  ? stories.map((name) => `src/testing/chance/${name}.spec.ts`)
  : ['src/testing/chance'];
const env = { ...process.env, CHANCE: steps ? `{"steps":${steps}}` : `{"seconds":${seconds}}` };
const { status } = spawnSync('node', ['tools/test.mjs', 'unit', ...files], {
  env,
  stdio: 'inherit',
});
process.exit(status ?? 1);
