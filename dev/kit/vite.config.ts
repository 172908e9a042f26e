import { defineConfig } from 'vite';
import pageConfig from '../../vite.config.ts';

/** The window page's own settings, with React's warnings turned on. */
export default defineConfig({
  ...pageConfig,
  root: import.meta.dirname,
  define: {
    ...pageConfig.define,
    'process.env.NODE_ENV': '"development"',
    // Else React notes down each drawing for the developer tools, which takes as long as to draw.
    'console.timeStamp': 'undefined',
    'console.createTask': 'undefined',
  },
  server: { host: '127.0.0.1', port: 4175, hmr: { overlay: false } },
  build: { target: pageConfig.build?.target, minify: false },
});
