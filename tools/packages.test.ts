import { expect, test } from 'vitest';
import { PACKAGES } from './packages';

test('a higher version has a higher code, or the host would refuse the package', () => {
  const codes = ['1.1.16', '1.9.120', '1.10.0', '2.0.0'].map(
    (version) => PACKAGES.vivo.manifests(version, {})['manifest.json'].versionCode,
  );
  expect(codes).toEqual([...codes].sort((a, b) => a - b));
  expect(new Set(codes).size).toBe(codes.length);
});
