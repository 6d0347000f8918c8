global using BridgeAuthBhv = Assets.G.ui.bridge_auth.Bhv;
