global using MinimapBhv = Assets.S.play.minimap.Bhv;
