global using GainResource = Assets.S.play.ui.common.gain_resource.Bhv;
global using GainResourceType = Assets.S.play.ui.common.gain_resource.GainResourceType;
