/** An installed app comes from a store. */
export const isNewBuildServed = async () => false;
