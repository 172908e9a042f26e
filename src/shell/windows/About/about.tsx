import { sanitizeDeploymentEnv } from '@/libs/environment/environment';
import { TavroLogo } from '@/libs/theme/TavroLogo';
import { column, product, spacer } from './about.css';

export const About = () => {
  const architecture = new URLSearchParams(location.search).get('ARCHITECTURE') ?? '';
  const deploymentEnv = sanitizeDeploymentEnv(__PAGE_SETTINGS__.deploymentEnv);
  return (
    <main className={column}>
      <TavroLogo />
      <div className={spacer} />
      <div className={spacer} />
      <div className={spacer} />
      <div className={product}>Desktop timer</div>
      <div className={spacer} />
      <div>{`Version ${architecture}-${__APPLICATION__.version} (${deploymentEnv})`}</div>
      <div>{`© ${new Date().getUTCFullYear()} Tavro`}</div>
    </main>
  );
};
