global using PoolBhv = Assets.Lib.gameobj.pool.Bhv;
