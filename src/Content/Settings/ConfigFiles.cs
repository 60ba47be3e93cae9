/*
 * Ties asset names under "Config/" to files that ConfigFile.Read turns into objects of the type
 * asked for. Results are nullable, so a caller has to reckon with null. SDKConfig tells two cases
 * apart: without its file the result is null, while a file that Read gives null for yields an
 * empty config. Prepare runs apart from these functions and reaches them only through Assets, by
 * type.
 */
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Content;

/// <summary>Settings that are kept as files beside the tables.</summary>
static class ConfigFiles
{
    [Asset("Config/LocalizationConfig")] static LocalizationConfig? Languages() =>
        ConfigFile.Read<LocalizationConfig>("LocalizationConfig");
    [Asset("Config/CountryMapConfig")] static CountryMapConfig? Countries() => ConfigFile.Read<CountryMapConfig>("CountryMapConfig");
    [Asset("Config/MailConfig")] static MailConfig? Mail() => ConfigFile.Read<MailConfig>("MailConfig");
    [Asset("Config/HometownBuildingConfig")] static HometownBuildingSO? Hometown() =>
        ConfigFile.Read<HometownBuildingSO>("HometownBuildingConfig");
    [Asset("Config/FarmGuideConfig")] static FarmGuideConfig? GuidePlaces() => ConfigFile.Read<FarmGuideConfig>("FarmGuideConfig");
    [Asset("Config/IapItemConfig")] static IapItemSO? Products() => ConfigFile.Read<IapItemSO>("IapItemConfig");
    [Asset("Config/SignItemConfig")] static SignItemSO? SignIn() => ConfigFile.Read<SignItemSO>("SignItemConfig");
    [Asset("Config/TaskItemConfig")] static TaskItemSO? Tasks() => ConfigFile.Read<TaskItemSO>("TaskItemConfig");

    /// <summary>A damaged file costs one line in the log, and so does a missing one.</summary>
    [Asset("Config/SDKConfig")]
    static SDKConfig? Services() =>
        FileMgr.S.FileExists("config/SDKConfig.json") ? ConfigFile.Read<SDKConfig>("SDKConfig") ?? new() : null;

    /// <summary>Those that every start needs.</summary>
    public static void Prepare()
    {
        // Localization, country map, mail and SDK configs are left out here. A new function above
        // is not prepared either until its type gets a line of its own.
        Assets.Prepare<IapItemSO>(Assets.NamesOf<IapItemSO>());
        Assets.Prepare<HometownBuildingSO>(Assets.NamesOf<HometownBuildingSO>());
        Assets.Prepare<FarmGuideConfig>(Assets.NamesOf<FarmGuideConfig>());
        Assets.Prepare<SignItemSO>(Assets.NamesOf<SignItemSO>());
        Assets.Prepare<TaskItemSO>(Assets.NamesOf<TaskItemSO>());
    }
}
