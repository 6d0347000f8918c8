global using SpriteClippingBhv = Assets.Lib.shader.sprite_clipping.Bhv;
global using SpriteUvBhv = Assets.Lib.shader.sprite_uv.Bhv;
