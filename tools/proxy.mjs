/**
 * Passes the development server's requests under these paths to the local sandbox, whose port
 * start.mjs sets in SANDBOX_PORT.
 */
export default [
  {
    context: ['/api', '/content', '/marketing', '/outside', '/sandbox', '/site'],
    target: `http://localhost:${process.env.SANDBOX_PORT}`,
  },
];
