using Quillmar.Engine;
using Quillmar.Tests;

namespace Quillmar.Content.Tests;

/// <summary>Knows everything that was made by hand.</summary>
public abstract class ContentTest : GameTest
{
    protected ContentTest() => GameContent.Register();
}
