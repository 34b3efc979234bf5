export default [
  {
    context: ['/api', '/content', '/media', '/pages', '/sandbox'],
    target: `http://localhost:${process.env.SANDBOX_PORT}`,
  },
];
