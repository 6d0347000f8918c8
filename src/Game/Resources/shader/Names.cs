global using GuiModelBhv = Assets.Resources.shader.gui_model.Bhv;
