/** Where the shop sells gems. */
export const GEM_PAGE = 3;
