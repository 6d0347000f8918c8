global using FloatingLabels = Assets.S.play.ui.common.animated_label_pool.Bhv;
