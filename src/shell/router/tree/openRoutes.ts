import type { RouteParams } from '@/handles/navigation';

export interface OpenRoute {
  key?: string;
  name: string;
  params?: RouteParams;
  state?: OpenRoutes;
}

/** The open screens of a stack, or the tabs. The functions below keep all other fields of the navigator's state. */
export interface OpenRoutes {
  index: number;
  routes: OpenRoute[];
}

export const getActiveRoute = ({ routes, index }: OpenRoutes): OpenRoute => routes[index];

export const findRouteIndex = ({ routes }: OpenRoutes, key: string): number =>
  routes.findLastIndex(({ name }) => name === key);

export const pushRoute = (stack: OpenRoutes, route: OpenRoute): OpenRoutes => {
  const routes = [...stack.routes, { key: createRouteKey(route.name), ...route }];
  return { ...stack, routes, index: routes.length - 1 };
};

/** Closes the screens above the index. */
export const truncateRoutes = (stack: OpenRoutes, index: number): OpenRoutes =>
  index === stack.index ? stack : { ...stack, index, routes: stack.routes.slice(0, index + 1) };

export const popRoute = (stack: OpenRoutes): OpenRoutes =>
  truncateRoutes(stack, Math.max(stack.index - 1, 0));

export const updateRoute = (routes: OpenRoutes, index: number, fields: Partial<OpenRoute>): OpenRoutes => ({
  ...routes,
  routes: routes.routes.map((route, at) => (at === index ? { ...route, ...fields } : route)),
});

/** Merges `params` into the parameters of the screen in front. */
export const mergeParams = (stack: OpenRoutes, params: RouteParams): OpenRoutes =>
  Object.keys(params).length
    ? updateRoute(stack, stack.index, { params: { ...getActiveRoute(stack).params, ...params } })
    : stack;

let routeCount = 0;

export const createRouteKey = (name: string): string => {
  routeCount += 1;
  return `${name}-${routeCount}`;
};
