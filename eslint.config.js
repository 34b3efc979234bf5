import angular from 'angular-eslint';
import { defineConfig } from 'eslint/config';
import tseslint from 'typescript-eslint';
import { layers } from './tools/layers.js';
import { texts } from './tools/texts.js';

/** One path for each control: through the common one, a page would load the controls of all others. */
const mobileKit = {
  name: '@ionic/angular',
  message: "Import each control from its own path, such as '@ionic/angular/ion-content'.",
  allowTypeImports: true,
};
/** A single one of them brings Angular's forms into the first page's bundle. */
const madeForForms = {
  regex:
    '^@ionic/angular/ion-(checkbox|datetime|input|input-otp|radio-group|range|searchbar|segment|select|textarea|toggle)$',
  message: "Define the element itself, by '@ionic/core/components/ion-….js'.",
};

export default defineConfig(
  { ignores: ['dist/', '.angular/', 'android/', 'ios/'] },
  {
    files: ['**/*.ts'],
    extends: [...tseslint.configs.recommended],
    languageOptions: { parserOptions: { projectService: true } },
    rules: {
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
      '@typescript-eslint/consistent-type-imports': ['error', { fixStyle: 'inline-type-imports' }],
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      '@typescript-eslint/no-floating-promises': 'error',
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
      '@typescript-eslint/no-restricted-imports': [
        'error',
        { paths: [mobileKit], patterns: [madeForForms] },
      ],
      // Angular needs the injected classes at run time.
      '@typescript-eslint/consistent-type-imports': 'off',
    },
  },
  {
    files: ['src/**/*.html'],
    extends: [...angular.configs.templateRecommended, ...angular.configs.templateAccessibility],
  },
  {
    files: ['src/app/**/*.ts', 'src/app/**/*.html'],
    ignores: ['**/*.spec.ts'],
    plugins: { corvenna: { rules: { layers, texts } } },
    rules: { 'corvenna/layers': 'error', 'corvenna/texts': 'error' },
  },
);
