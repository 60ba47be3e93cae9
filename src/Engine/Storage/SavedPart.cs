using System;
using System.Text;

namespace Quillmar.Engine;

/// <summary>One file of the saved game.</summary>
/// <param name="name">Below the data folder, as <see cref="Moment.IsName"/> wants it.</param>
/// <param name="take">Its text as of now. None if it is to stay as it is, an empty one if there is to be no file.</param>
public sealed class SavedPart(string name, Func<string?> take)
{
    string? taken, safe;
    bool isRenewed;

    public string Name { get; } = Moment.IsName(name) ? name : throw new ArgumentException($"{name} would not be read again");

    /// <summary>Turns the text into the file's content, on another thread.</summary>
    public Func<string, byte[]> Pack { get; init; } = Encoding.UTF8.GetBytes;

    /// <summary>The same in few bytes, for a save that is soon replaced. Whoever reads the file must understand both.</summary>
    public Func<string, byte[]>? PackBriefly { get; init; }

    /// <summary>What was taken last is on the disk.</summary>
    public Action? Saved { get; init; }

    /// <summary>Written even if nothing has changed.</summary>
    internal bool IsForced { get; private set; }

    /// <summary>Else it stays as it is.</summary>
    internal bool IsKnown => taken != null;

    /// <summary>The next save writes it even if nothing has changed.</summary>
    public void Renew() => isRenewed = true;

    internal bool HasChanged()
    {
        (IsForced, isRenewed) = (isRenewed, false);
        Guard.Run(() => taken = take() ?? safe);
        return IsForced || taken != safe;
    }

    internal (string Name, byte[]? Content, bool IsForced) Take(bool isInFull) =>
        (Name, string.IsNullOrEmpty(taken) ? null : (isInFull ? Pack : PackBriefly ?? Pack)(taken), IsForced);

    internal void Settle()
    {
        safe = taken;
        Saved?.Invoke();
    }
}
