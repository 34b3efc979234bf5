import { cors } from 'hono/cors';

/** Where the app runs: in the web view of Android, in that of an iPhone, and on the development server. */
const appOrigins = ['https://localhost', 'capacitor://localhost', 'http://localhost:4200'];

/** Lets nobody read an answer but the app, here or wherever it runs: as careful as the company's servers should be. */
export const onlyForApp = cors({
  origin: (origin, context) =>
    [...appOrigins, new URL(context.req.url).origin].includes(origin) ? origin : null,
  allowMethods: ['GET', 'POST', 'PUT', 'PATCH', 'DELETE'],
  allowHeaders: ['Authorization', 'Content-Type', 'Cache-Control', 'Pragma', 'Expires'],
  maxAge: 600,
});
