import type { WatchZMLRequest } from 'lumtor-store-design-system';
import { useRef, useState } from 'react';
import { defer, finalize } from 'rxjs';

/** Whether the view waits for the server: from a press on, until no request is left. */
export const useLoading = () => {
  const [isLoading, setIsLoading] = useState(false);
  const running = useRef(0);

  const watchRequest: WatchZMLRequest = (request) =>
    defer(() => {
      running.current += 1;
      return request;
    }).pipe(
      finalize(() => {
        running.current -= 1;
        if (running.current === 0) setIsLoading(false);
      }),
    );

  return { isLoading, setIsLoading, watchRequest };
};
