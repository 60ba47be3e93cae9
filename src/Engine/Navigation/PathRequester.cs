using System;

namespace Quillmar.Engine;

/// <summary>Asks for ways on behalf of its object, one at a time.</summary>
public sealed class PathRequester : SceneComponent
{
    /// <summary>A request waits for its answer.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>Answers inside the call or in a later frame, always with a way. A new request replaces a waiting one.</summary>
    public void Request(Vector3 from, Vector3 to, Action<Route> answer) => answer(new([from, to]));

    /// <summary>The waiting request is never answered.</summary>
    public void Cancel() => IsRunning = false;
}
