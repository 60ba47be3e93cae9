using System;

namespace Quillmar.Engine;

/// <summary>Marks what is set in a layout, a template or a world. Clones take it over; everything else starts fresh.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class AuthoredAttribute : Attribute;
