using System;
using System.Text;

namespace Quillmar.Engine;

/// <summary>One file of the saved game.</summary>
/// <param name="name">Below the data folder, as <see cref="Moment.IsName"/> wants it.</param>
/// <param name="take">Its text as of now. None if it is to stay as it is, an empty one if there is to be no file.</param>
public sealed class SavedPart(string name, Func<string?> take)
{
    string? taken, safe;

    public string Name { get; } = Moment.IsName(name) ? name : throw new ArgumentException($"{name} would not be read again");

    /// <summary>Turns the text into the file's content, on another thread.</summary>
    public Func<string, byte[]> Pack { get; init; } = Encoding.UTF8.GetBytes;

    /// <summary>What was taken last is on the disk.</summary>
    public Action? Saved { get; init; }

    /// <summary>The next save writes it even if nothing has changed.</summary>
    public void Renew() => safe = null;

    internal bool HasChanged()
    {
        Guard.Run(() => taken = take() ?? safe);
        return taken != safe;
    }

    internal (string, byte[]?) Take() => (Name, string.IsNullOrEmpty(taken) ? null : Pack(taken));

    internal void Settle()
    {
        safe = taken;
        Saved?.Invoke();
    }
}
