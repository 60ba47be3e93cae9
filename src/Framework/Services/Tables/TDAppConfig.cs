/*
 * Finds apps and their details in one table of keys and texts. A row whose value is Android or
 * Universal names an app, and the views turn such rows into ConfigHandler objects. A handler holds
 * just the identifier and looks up a detail each time it is asked.
 */
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>An app of ours, by its identifier, or a detail of one, by identifier, dot and name.</summary>
[Table("app_config")]
public class TDAppConfig : TableRow<string, TDAppConfig>
{
    public string value { get; private set; } = "";
}

public class TDAppConfigTable : Table<string, TDAppConfig>
{
    /// <summary>An app of ours. A detail that the table lacks is empty.</summary>
    public sealed record ConfigHandler(string identifier)
    {
        public string version => Detail("version") ?? "";
        public string name => Translated("name");
        public string desc => Translated("desc");
        public string app_id => Detail("app_id") ?? "";
        public string download_url => Detail("download_android") ?? "";
        public string privacy_url => Detail("privacy") ?? "";
        public string icon => Detail("icon") ?? "";
        public string preview_image => Detail("preview_image") ?? "";

        /// <summary>
        /// With the language prefix "en", "name" is sought as "name_en", then as "name", and is
        /// empty if both are missing. A translated row with an empty text still counts as found.
        /// </summary>
        string Translated(string detail) => Detail($"{detail}_{I18Mgr.S.langugePrefix}") ?? Detail(detail) ?? "";
        string? Detail(string detail) => Find($"{identifier}.{detail}")?.value;
    }

    static readonly View<List<ConfigHandler>> m_ConfigHandlerList =
        new(rows => rows.FindAll(row => row.value is "Android" or "Universal").ConvertAll(row => new ConfigHandler(row.id)));

    /// <summary>
    /// Built from the list above, not from the rows it is handed.
    /// </summary>
    static readonly View<List<ConfigHandler>> m_ExtensionConfig =
        new(_ => GetConfigHandlerList().FindAll(app => app.identifier != App.Identifier));

    public static List<ConfigHandler> GetConfigHandlerList() => m_ConfigHandlerList.Value;
    public static ConfigHandler? GetConfigHandler(string bundleId) => GetConfigHandlerList().Find(app => app.identifier == bundleId);

    /// <summary>All but this one.</summary>
    public static List<ConfigHandler> GetExtensionConfigList() => m_ExtensionConfig.Value;

    /// <summary>
    /// Null if no other app is listed, so nothing is drawn from an empty list.
    /// </summary>
    public static ConfigHandler? GetRandomExtensionConfig() =>
        GetExtensionConfigList() is { Count: > 0 } others ? others[RandomHelper.Range(0, others.Count)] : null;
}
