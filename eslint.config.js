import angular from 'angular-eslint';
import tseslint from 'typescript-eslint';

/** One path for each control: through the common one, a page would load the controls of all others. */
const mobileKit = {
  name: '@ionic/angular',
  message: "Import each control from its own path, such as '@ionic/angular/ion-content'.",
  allowTypeImports: true,
};

/** A layer may use the types of any other, but its code only from the layers below. */
const closedTo = (folder, above) => ({
  files: [`src/app/${folder}/**/*.ts`],
  ignores: ['**/*.spec.ts'],
  rules: {
    '@typescript-eslint/no-restricted-imports': [
      'error',
      {
        paths: [mobileKit],
        patterns: above.map((layer) => ({
          // Core has folders of these names too.
          group: [`**/${layer}/**`, `!../${layer}/**`, '!**/core/**'],
          message: `${folder} lies below ${layer}: move what both need down.`,
          allowTypeImports: true,
        })),
      },
    ],
  },
});

const pages = ['funnel', 'trips', 'changes', 'account', 'club', 'quayline'];

export default tseslint.config(
  { ignores: ['dist/', 'node_modules/', '.angular/', 'android/', 'ios/'] },
  {
    files: ['**/*.ts'],
    extends: [...tseslint.configs.recommended],
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
    },
  },
  {
    files: ['src/**/*.ts'],
    extends: [...angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    rules: {
      '@angular-eslint/component-selector': [
        'error',
        { type: 'element', prefix: ['app', 'corvenna'], style: 'kebab-case' },
      ],
      '@typescript-eslint/no-restricted-imports': ['error', { paths: [mobileKit] }],
      // Angular needs the injected classes at run time.
      '@typescript-eslint/consistent-type-imports': 'off',
    },
  },
  {
    files: ['src/**/*.html'],
    extends: [...angular.configs.templateRecommended, ...angular.configs.templateAccessibility],
  },
  closedTo('core', ['booking', 'shell', 'ui-kit', ...pages]),
  closedTo('booking', ['shell', ...pages]),
  closedTo('ui-kit', ['booking', 'shell', ...pages]),
);
