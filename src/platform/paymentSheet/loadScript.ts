const loaded = new Map<string, Promise<void>>();

/** Runs another party's script in the page, once. One that could not be had is asked for again the next time. */
export function loadScript(address: string): Promise<void> {
  const running = loaded.get(address);
  if (running) return running;
  const loading = new Promise<void>((resolve, reject) => {
    const script = document.createElement('script');
    script.src = address;
    script.onload = () => resolve();
    script.onerror = () => {
      loaded.delete(address);
      script.remove();
      reject(new Error('The script could not be loaded.'));
    };
    document.body.append(script);
  });
  loaded.set(address, loading);
  return loading;
}
