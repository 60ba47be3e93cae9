/*
 * Gives each level of a walking upgrade its speed.
 */
namespace Quillmar.Game;

public class TDMoveSpdConf : UpgradeLevelConf<TDMoveSpdConf>
{
    public float speed { get; private set; }
}

public class TDMoveSpdConfTable : UpgradeLevelConfTable<TDMoveSpdConf>;
