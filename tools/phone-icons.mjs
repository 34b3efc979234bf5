// Draws the icon and the first picture of the phone projects after src/assets/icons/app.svg:
// `node tools/phone-icons.mjs` after a change of it.
import { chromium } from '@playwright/test';
import { readFileSync, writeFileSync } from 'node:fs';
import { findChromium } from './chromium.mjs';

const drawing = readFileSync('src/assets/icons/app.svg', 'utf8');
const images = 'ios/App/App/Assets.xcassets';

// iOS rounds the corners of the icon itself, and wants no transparency.
const square = drawing.replace(/ rx="\d+"/, '');
const browser = await chromium.launch({ executablePath: await findChromium() });
const page = await browser.newPage({ viewport: { width: 1024, height: 1024 } });
await page.setContent(`<style>body { margin: 0 }</style>${square}`);
await page.screenshot({ path: `${images}/AppIcon.appiconset/icon.png` });
await browser.close();

writeFileSync(
  `${images}/Splash.imageset/splash.svg`,
  drawing.replace('<svg ', '<svg width="120" height="120" '),
);

// Android cuts a circle of 66 out of 108, and takes the ground from elsewhere.
const width = /stroke-width="([\d.]+)"/.exec(drawing)[1];
const waves = [...drawing.matchAll(/<path stroke="(.*?)" d="(.*?)"/g)].map(
  ([, colour, path]) => `        <path
            android:pathData="${path}"
            android:strokeWidth="${width}"
            android:strokeColor="${colour.replace(/^#(.)(.)(.)$/, '#$1$1$2$2$3$3')}"
            android:strokeLineCap="round" />`,
);
writeFileSync(
  'android/app/src/main/res/drawable/waves.xml',
  `<?xml version="1.0" encoding="utf-8"?>
<vector xmlns:android="http://schemas.android.com/apk/res/android"
    android:width="108dp"
    android:height="108dp"
    android:viewportWidth="108"
    android:viewportHeight="108">
    <group
        android:scaleX="1.2"
        android:scaleY="1.2"
        android:translateX="15.6"
        android:translateY="16.8">
${waves.join('\n')}
    </group>
</vector>
`,
);
