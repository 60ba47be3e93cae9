using Tolvane;

namespace Quillmar.Game;

/// <summary>Keeps the sounds loaded that are heard all the time. Add it where the first of them must not come late.</summary>
public sealed class CommonResModule : AbstractModule
{
    protected override void OnComAwake()
    {
        foreach (var name in (string[])[TDConstTable.QueryString(ConstType.SOUND_DEFAULT_BUTTON, AudioID.BTN),
            AudioID.AUDIO_CHOP, AudioID.AUDIO_TREE_FALL, AudioID.AUDIO_DEBARK, AudioID.AUDIO_SAW])
            ResHolder.S.AddRes(name);
        ResHolder.S.loader.LoadAsync();
    }
}
