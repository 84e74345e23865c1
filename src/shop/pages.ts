/** Pages of the shop: what sells best, and where gems are sold. */
export const HOT_PAGE = 1;
export const GEM_PAGE = 3;
