namespace Game.Core.PostProcessing;

/// <summary>Marks a place among the effects where nothing is drawn.</summary>
public sealed class GlobalRenderSettings : VolumeSetting
{
    public override bool IsActive() => true;
}
