import { defineConfig } from 'vitest/config';

// Apart from the program's tests, which run without the packager.
export default defineConfig({ test: { name: 'packaging' } });
