/*
 * Builds panels on demand and keeps at most one living panel for a number in a map. The public
 * calls to open all lead to Open, which takes the panel's data from UIDataTable and posts the rest
 * to the main thread. There Make builds the panel if none is open, else the open one is used
 * again. Closing takes it out of the map and destroys its object, so the next opening builds a new
 * one.
 */
using System;
using System.Collections.Generic;
using System.Reflection;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Opens panels by their numbers. None is drawn yet: they only live.</summary>
public sealed class UIMgr : TMonoSingleton<UIMgr>
{
    readonly Dictionary<int, AbstractPanel> open = [];

    public void OpenPanel<T>(T uiID, params object[] args) where T : struct, Enum => Open(uiID, null, args);
    public void OpenPanel<T>(T uiID, Action<AbstractPanel>? callBack, params object[] args) where T : struct, Enum => Open(uiID, callBack, args);
    public void OpenTopPanel<T>(T uiID, Action<AbstractPanel>? callBack, params object[] args) where T : struct, Enum => Open(uiID, callBack, args);

    void Open<T>(T uiID, Action<AbstractPanel>? callBack, object[] args) where T : struct, Enum
    {
        if (UIDataTable.Get(uiID) is not { } data)
            Log.e("Failed to OpenPanel, Not Find UIData for UIID:" + EventSystem.NumberOf(uiID));
        else
            MainThread.Post(() =>
            {
                if (!open.TryGetValue(data.uiID, out var panel))
                {
                    // A name without a type ends here: nothing opens and the callback is not
                    // called.
                    if (CustomExtensions.GetTypeByName(data.shortName) is not { } type)
                        return;
                    // Entered before Open runs, so that FindPanel already finds it while it opens.
                    open.Add(data.uiID, panel = Make(data.shortName, type));
                    panel.Open();
                }
                // Runs for a new and for an open panel, so a repeated request hands over its new
                // arguments.
                panel.Open(args);
                callBack?.Invoke(panel);
            });
    }

    static AbstractPanel Make(string name, Type type)
    {
        var (thing, panel) = (new SceneObject(name), (AbstractPanel)Activator.CreateInstance(type)!);
        Scenes.KeepForever(thing);
        // The fields are filled before the panel joins its object, so it never sits there without
        // its parts. Value types are never null here and keep what they have.
        foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            if (field.IsDefined(typeof(AuthoredAttribute)) && field.GetValue(panel) == null)
            {
                var part = new SceneObject(field.Name, new RectTransform(), thing);
                // A Transform field gets the part's own transform; for other fields a component of
                // the field's type is created, which needs a constructor without parameters.
                field.SetValue(panel, typeof(Transform).IsAssignableFrom(field.FieldType) ? part.Transform : part.Add((SceneComponent)Activator.CreateInstance(field.FieldType)!));
            }
        return (AbstractPanel)thing.Add(panel);
    }

    public void ClosePanel(AbstractPanel panel)
    {
        foreach (var (id, known) in open)
            if (known == panel)
            {
                // Goes first, so that FindPanel no longer gives the panel while it closes.
                open.Remove(id);
                panel.Close();
                panel.Object.Destroy();
                return;
            }
    }

    public void ClosePanelAsUIID<T>(T uiID) where T : struct, Enum
    {
        if (FindPanel(uiID) is { } panel)
            ClosePanel(panel);
    }

    public AbstractPanel? FindPanel<T>(T uiID) where T : struct, Enum => open.GetValueOrDefault(EventSystem.NumberOf(uiID));

    public bool IsPanelVisible<T>(T uiID) where T : struct, Enum => FindPanel(uiID) != null;
}
