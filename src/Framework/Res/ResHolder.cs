namespace Tolvane;

/// <summary>Keeps resources loaded for as long as the game runs. After adding, load its loader.</summary>
public sealed class ResHolder : TSingleton<ResHolder>
{
    public ResLoader loader { get; } = ResLoader.Allocate("ResHolder");

    public void AddRes(string name) => loader.Add2Load(name);
}
