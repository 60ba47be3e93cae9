using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The body of the digger that the loose pieces feel: the saw throws them aside, the cleaner lets them come.</summary>
public sealed class DigHeadFollow : SceneComponent
{
    const float Radius = 0.45f;

    [Authored] public DiggerHead target = null!;

    public bool isTrigger { get; private set; }

    internal (Vector2 Place, float Radius) body => (target.place, isTrigger ? 0 : Radius);

    protected override void OnEnabled()
    {
        EventSystem.S.Register(DigEvt.OnDigHeadModeChange, OnDigHeadModeChange);
        OnDigHeadModeChange(0);
    }

    protected override void OnDisabled() => EventSystem.S.UnRegister(DigEvt.OnDigHeadModeChange, OnDigHeadModeChange);

    void OnDigHeadModeChange(int key, params object[] args) => isTrigger = target.state == DiggerState.Cleaner;
}
