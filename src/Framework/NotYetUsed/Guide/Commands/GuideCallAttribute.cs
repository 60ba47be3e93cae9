using System;

namespace Tolvane;

/// <summary>
/// The tables of the tutorial may call this method of a component, see <see cref="MonoFuncCall"/>. Its arguments are texts.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class GuideCallAttribute : Attribute;
