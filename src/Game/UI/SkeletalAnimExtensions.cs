using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Short ways to play puppets: chests that open.</summary>
public static class SkeletalAnimExtensions
{
    /// <param name="callback">Called at the end, or at the end of each loop.</param>
    public static void PlayUIAnim(this PuppetGraphic skeleton, string name, bool loop, Action? callback = null) =>
        skeleton.Play(name, loop).OnComplete(callback);

    /// <inheritdoc cref="PlayUIAnim"/>
    public static void PlayAnim(this Puppet skeleton, string name, bool loop, Action? callback = null) =>
        skeleton.Play(name, loop).OnComplete(callback);

    /// <param name="keyEvt">Called whenever the movement passes the event of that name.</param>
    /// <param name="callback">Called at the end, or at the end of each loop.</param>
    public static void PlayAnimWithKeyEvt(this Puppet skeleton, string name,
        bool loop, string evtName, Action keyEvt, Action? callback = null) =>
        skeleton.Play(name, loop).OnEvent(evtName, keyEvt).OnComplete(callback);

    /// <summary>Also ends what is played.</summary>
    public static void ChangeUISkin(this PuppetGraphic skeleton, string skinName) => skeleton.Skin = skinName;

    /// <inheritdoc cref="ChangeUISkin"/>
    public static void ChangeSkin(this Puppet skeleton, string skinName) => skeleton.Skin = skinName;

    /// <summary>Shows another picture wherever the slot shows one.</summary>
    public static void ChangeSlot(this PuppetGraphic skeleton, string slotName, Picture sprite) => skeleton.Replace(slotName, sprite);
}
