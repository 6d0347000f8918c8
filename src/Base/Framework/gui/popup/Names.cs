global using PopupWindowBhv = Assets.Framework.gui.popup.window.Bhv;
global using PopupPanelBhv = Assets.Framework.gui.popup.window.panel.Bhv;
