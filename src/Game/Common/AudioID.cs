namespace Quillmar.Game;

/// <summary>The sounds that the game plays, by name.</summary>
public static class AudioID
{
    /// <summary>The music of the second world, of the third, and of the furniture town.</summary>
    public const string BGM = "bgm_base", BGM_COAST = "bgm_coast", BGM_TOWN = "bgm_town";
    public const string AUDIO_TREE_FALL = "audio_treefall";
    /// <summary>What lies below the music: a forest, the streets of the town, the wind along the railway.</summary>
    public const string BGM_FOREST = "bgm_forest", BGM_STREET = "bgm_street", BGM_PASS = "bgm_pass";
    public const string AUDIO_MACHINE1 = "audio_machine1";
    public const string AUDIO_RAILWAY = "audio_railway";
    public const string AUDIO_MACHINE2 = "audio_machine2";
    /// <summary>The music of the world.</summary>
    public const string BGM_WAVE = "bgm_wave";
    public const string AUDIO_MACHINE4 = "audio_machine4";
    /// <summary>The click of buttons.</summary>
    public const string BTN = "fall2";
    public const string AUDIO_SAW = "audio_saw";
    public const string AUDIO_UNLOCK = "audio_unlock";
    public const string AUDIO_DEBARK = "audio_debark";
    public const string AUDIO_CHOP = "schop_wood";
    public const string AUDIO_FALL = "fall7";
    public const string AUDIO_TRUCK = "audio_truck";
    public const string AUDIO_PURCHASE = "audio_purchase";
    public const string AUDIO_UP = "audio_upgrade";
    public const string AUDIO_HORN = "audio_beep";
    /// <summary>The player picks up or puts down a piece.</summary>
    public const string AUDIO_STACK = "audio_stack";
    /// <summary>Money changes hands.</summary>
    public const string AUDIO_COIN = "audio_coin";
    public const string AUDIO_PRIZE = "audio_win1";

    // The lumber battle
    public const string BGM_BATTLE = "bgm_battle";
    public const string AUDIO_BELL = "audio_bell";
    public const string AUDIO_GIANT_FALL = "audio_giantfall";
    public const string AUDIO_APPLAUSE = "audio_applause";
    public const string AUDIO_LOOT = "audio_loot";
    public const string AUDIO_LEVELUP = "audio_levelup";
    public const string AUDIO_WIN = "audio_win";
    public const string AUDIO_FAIL = "audio_fail";

    /// <summary>The little train puffs and clatters.</summary>
    public const string AUDIO_TRAIN = "audio_train";
    /// <summary>A saw bites into something beside the track; at last that breaks.</summary>
    public const string AUDIO_BUMP = "audio_bump", AUDIO_BREAK = "audio_break";
    /// <summary>A guide has something new to say.</summary>
    public const string AUDIO_HINT = "audio_hint";

    // Underground
    public const string BGM_DIG = "bgm_dig";
    /// <summary>The saw, and the air that the cleaner draws, as long as they run.</summary>
    public const string AUDIO_DIG_SAW = "audio_dig_saw", AUDIO_DIG_AIR = "audio_dig_air";
    public const string AUDIO_DIG_CRUNCH = "audio_dig_crunch";
    /// <summary>The cleaner has swallowed a stone.</summary>
    public const string AUDIO_DIG_PICK = "audio_dig_pick";
    public const string AUDIO_DIG_CRYSTAL = "audio_dig_crystal", AUDIO_DIG_VEIN = "audio_dig_vein";
    /// <summary>A gate opens, or does not.</summary>
    public const string AUDIO_DIG_GATE = "audio_dig_gate", AUDIO_DIG_LOCKED = "audio_dig_locked";
}
