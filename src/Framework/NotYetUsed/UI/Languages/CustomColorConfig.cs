namespace Tolvane;

/// <summary>Colours that belong together, for panels that choose one by a number.</summary>
public sealed class CustomColorConfig
{
    public Vector4[] StarColors = [], BtnColors = [], EnergyColor = [],
        SignTemplateColor = [], GradeColor = [], TrashColor = [], BtnColor = [];
}
