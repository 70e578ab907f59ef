namespace Cubegrove.Game.App;

/// <summary>Stands where a scene will be, and leads to another one.</summary>
public sealed class PlaceToGo : GameScene
{
    public SceneId Here { get; }

    public PlaceToGo(SceneId here, SceneId next)
    {
        Here = here;
        var button = Button(Green, next == SceneId.level_Main ? "Continue" : "Play", size: Huge);
        button.Clicked += () =>
        {
            PlayClick();
            LevelManager.Instance.SwitchScene(here, next);
        };
        Fill(new Backdrop(next == SceneId.level_Main ? "scene/meadow" : "scene/map1"), Column(button));
    }
}
