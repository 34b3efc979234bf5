export default [
  {
    context: ['/api', '/content', '/media', '/outside', '/pages', '/sandbox', '/site'],
    target: `http://localhost:${process.env.SANDBOX_PORT}`,
  },
];
