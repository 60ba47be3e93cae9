using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Places that the player can see but not enter yet, each known by the panel that greets him there. Their ways are locked and wear no badge.</summary>
public static class ComingSoon
{
    public static bool IsClosed(UIID place) => false;

    /// <summary>Goes there, or says why not.</summary>
    public static void Enter(UIID place, Action go)
    {
        if (IsClosed(place))
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("Text_Soon"));
        else
            go();
    }
}
