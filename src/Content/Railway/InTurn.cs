namespace Quillmar.Content;

/// <summary>Gives each clone the next of several looks.</summary>
public sealed class InTurn : SceneComponent
{
    static int last;

    [Authored] public Mesh[] Looks = [];

    static InTurn() => Statics.OnReset(() => last = 0);

    protected override void OnCreated() => Object.Get<MeshRenderer>()!.Mesh = Looks[last++ % Looks.Length];
}
