using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A set of sounds, found by name.</summary>
public sealed class AudioClipData
{
    public List<Sound> audioClipList { get; private set; } = [];
    public bool isEmpty => audioClipList.Count == 0;

    /// <summary>The first of a name stays.</summary>
    public void AddAudioClip(Sound? clip)
    {
        if (clip != null && Find(clip.Name) == null)
            audioClipList.Add(clip);
    }

    public Sound? Find(string? clipName) => audioClipList.Find(clip => clip.Name == clipName);
    public Sound GetAudioClip(int index) => audioClipList[index];
    public Sound? GetRandomClip() => isEmpty ? null : audioClipList[RandomHelper.Range(0, audioClipList.Count)];
    public void ClearAllData() => audioClipList.Clear();

    /// <summary>By the numbers at the end of their names, as in "step_12".</summary>
    public void SortAsFileName() => audioClipList = [.. audioClipList.OrderBy(clip => GetNumFromFileName(clip.Name))];

    static int GetNumFromFileName(string name) => int.TryParse(name[(name.LastIndexOf('_') + 1)..], out var number) ? number : -1;
}
