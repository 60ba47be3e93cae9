namespace Tolvane;

/// <summary>The name under which the revenue of an ad is reported, by the ad's tag.</summary>
[Table("ad_scene_config")]
public class TDAdSceneConfig : TableRow<string, TDAdSceneConfig>
{
    public string sceneId { get; private set; } = "";
}

public class TDAdSceneConfigTable : Table<string, TDAdSceneConfig>;
