// Plain DOM stand-ins for sheets that a phone's system draws above the app.

export const openSheet = (label: string) => {
  const backdrop = document.createElement('div');
  backdrop.style.cssText =
    'position:fixed;inset:0;z-index:10000;display:flex;align-items:flex-end;background:#0009';
  const content = document.createElement('div');
  Object.assign(content, { role: 'dialog', ariaModal: 'true', ariaLabel: label });
  content.style.cssText = `flex:1;display:flex;flex-direction:column;overflow:hidden;
    border-radius:12px 12px 0 0;background:#fff;color:#333;font:16px system-ui,sans-serif`;
  backdrop.append(content);
  document.body.append(backdrop);
  return { content, close: () => backdrop.remove() };
};

export const createButton = (title: string, isPrimary: boolean, onClick: () => void) => {
  const button = document.createElement('button');
  button.textContent = title;
  button.style.cssText = `flex:none;height:44px;padding:0 16px;border:0;border-radius:8px;font:inherit;
    cursor:pointer;${isPrimary ? 'background:#000;color:#fff' : 'background:none;color:#0b63c5'}`;
  button.addEventListener('click', onClick);
  return button;
};
