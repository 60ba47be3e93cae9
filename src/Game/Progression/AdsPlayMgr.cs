using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The game's one way to ads.</summary>
public sealed partial class AdsPlayMgr : TSingleton<AdsPlayMgr>
{
    public void Init() { }

    public bool IsInterCommonPlayable() => false;

    public void PlayInterCommon(string tag, Action<bool>? callback = null, Action? failCallback = null) { }

    /// <summary>
    /// An ad at one of the game's fixed moments: at once if the player agreed to that, else after a notice that also names
    /// what he just got.
    /// </summary>
    public void PlayInterOrAsk(string tag, string? reward = null)
    {
        if (PlayerInfoMgr.data.agreeInstantInter > 0)
            PlayInterCommon(tag);
    }
}
