using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The game's one way to ads.</summary>
public sealed partial class AdsPlayMgr : TSingleton<AdsPlayMgr>
{
    public bool IsInterCommonPlayable() => false;

    public void PlayInterCommon(string tag, Action<bool>? callback = null, Action? failCallback = null) { }
}
