global using TutorialHighlight = Assets.S.play.ui.dynamic.tutorial_highlight.Bhv;
