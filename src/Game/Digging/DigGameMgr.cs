using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>One visit to the digging ground. It stands in the ground's scene and ends with it.</summary>
public sealed partial class DigGameMgr : TMonoSingleton<DigGameMgr>
{
    /// <summary>So many pieces of the last visit come back.</summary>
    const int MostLoaded = 101;

    [Authored] public DigCamera virtualCamera = null!;
    [Authored] public DiggerHead diggerHead = null!;
    [Authored] public DigHeadFollow follow = null!;

    /// <summary>The parents of pieces, of the earth and of gates and mines.</summary>
    [Authored] public Transform effectRoot = null!, floorRoot = null!, levelRoot = null!;

    /// <summary>That of the world, which rests meanwhile.</summary>
    public Camera? mainCam { get; private set; }

    public readonly DigPit pit = new();
    public readonly DigHeap heap;

    int m_CurMineCount, m_StartLevel = 1;
    float m_CurDigArea;

    /// <summary>Those that lie about get other numbers than all that are still to come.</summary>
    public int startPieceUid { get; internal set; }

    public DigGameMgr() => heap = new(pit);

    /// <summary>None while the player is elsewhere.</summary>
    public static DigGameMgr? here => Scenes.FindComponent<DigGameMgr>();

    static DigData Data => PlayerInfoMgr.data.digData;
    static int LastLevel => TDDigLevelInfoTable.dataList[^1].id;

    /// <summary>What the stones of this visit have paid.</summary>
    public int curMineCount
    {
        get => m_CurMineCount;
        set
        {
            m_CurMineCount = value;
            EventSystem.S.Send(DigEvt.OnDigMineUpdate, value);
        }
    }

    /// <summary>The deepest floor that is open.</summary>
    public int curMaxLevel { get; set; } = 1;

    /// <summary>The earth that was dug away in this visit. Enough of it opens the next floor.</summary>
    public float curDigArea
    {
        get => m_CurDigArea;
        set
        {
            m_CurDigArea = value;
            var reached = Math.Min(LastLevel, m_StartLevel + (int)(value / DigDefine.FLOOR_TARGET_AREA));
            if (reached > curMaxLevel)
                Reach(reached);
            m_DigLevels.Find(level => !level.isOpen)?.ShowShare(value / DigDefine.FLOOR_TARGET_AREA % 1);
        }
    }

    /// <summary>The player has dug a good piece of the way to the next floor. The next visit finds all earth back in its place.</summary>
    public bool hasBegunFloor => curMaxLevel < LastLevel && curDigArea / DigDefine.FLOOR_TARGET_AREA % 1 > 0.1f;

    void Reach(int level)
    {
        curMaxLevel = level;
        Data.SetDigLevel(level);
        Rewards.Keep();
        EventSystem.S.Send(DigEvt.OnDigLevelChange, level);
        CheckNeedCreateNew();
        OpenPit();
    }

    protected override void OnStarted()
    {
        // Only one of the two may draw.
        mainCam = GameCamMgr.S.mainCam;
        mainCam?.Object.SetActive(false);
        virtualCamera.Object.SetActive(true);
        virtualCamera.Follow(diggerHead.Transform);
    }

    protected override void OnDestroyed()
    {
        if (mainCam.Exists())
            mainCam.Object.SetActive(true);
    }

    public void StartGame()
    {
        EventSystem.S.Send(EventID.OnFirstPlayDigGame);
        GameplayMgr.S.PlayBGM(GameplayMgr.DiggingMusic, 1);
        StartRoutine(LoadLevel(Math.Min(Data.digLevel, LastLevel)));
        TellTools();
    }

    /// <summary>The digger works with what the player has bought.</summary>
    public void TellTools() => diggerHead.SetData(ToolOf(Data.diggerHeadLevel), ToolOf(Data.cleanerHeadLevel));

    static TDDigUpgradeInfo ToolOf(int level) => TDDigUpgradeInfoTable.Find(level) ?? TDDigUpgradeInfoTable.dataList[^1];

    IEnumerator LoadLevel(int startlevel)
    {
        m_StartLevel = startlevel;
        curMineCount = 0;
        var left = LoadTemplates(() => isBroken = true);
        yield return Wait.For(() => isBroken || left() == 0 && diggerHead.hasStones);
        if (isBroken)
        {
            FloatMessage.S.ShowMsg(FarmMgr.LoadFailed);
            FarmMgr.S.QuitDigGame(null);
            yield break;
        }
        CreateLevel(0);
        CreateLevel(1);
        OpenPit();
        var pieces = TakeUpPieces();
        EventSystem.S.Send(EventID.OnSceneLoaded);
        // They pour out of the digger before the player's eyes, who may bring forth new ones meanwhile.
        yield return Wait.Seconds(0.3f);
        foreach (var piece in pieces.ToArray())
        {
            LoadPiece(piece);
            yield return null;
        }
    }

    bool isBroken;

    /// <summary>
    /// What lay about when the last visit ended. The floor on which this one begins is whole again, with all its stones; the
    /// splinters of its crystal are still there, since that one does not grow again.
    /// </summary>
    List<DigMinePieceData> TakeUpPieces()
    {
        var pieces = Data.lstMinePieceData.Where(piece => piece.type != 0 || piece.level != m_StartLevel)
            .OrderBy(piece => piece.type == 0).Take(MostLoaded).ToList();
        // New pieces may come before the last old one.
        foreach (var piece in pieces)
            piece.uid = startPieceUid++;
        Data.ReplacePieces(pieces);
        return pieces;
    }

    void LoadPiece(DigMinePieceData data)
    {
        if (data.type == 0)
            diggerHead.LoadPiece(data);
        else
            Scatter(data.type == 1 ? MineType.Crystal : MineType.SuperMine, diggerHead.Transform.Position, data.price, data.uid);
    }

    /// <summary>Comes out of a mine that was opened.</summary>
    public void CreatePiece(MineType type, Vector3 pos, int price)
    {
        Data.AddMinePieceData(startPieceUid, (int)type + 1, price, curMaxLevel);
        Scatter(type, pos, price, startPieceUid++);
    }

    void Scatter(MineType type, Vector3 pos, int price, int uid)
    {
        var piece = Clones.Take(type == MineType.Crystal ? m_PiecePreCrystal! : m_PiecePreSuperMine!, effectRoot).Get<DiggerPiece>()!;
        (piece.value, piece.uid) = (price, uid);
        piece.Appear(new(pos.X, pos.Y), RandomHelper.Range(0.5f, 0.7f), new(RandomHelper.Range(-3f, 3f), RandomHelper.Range(2f, 4f)));
        heap.Add(piece);
    }

    protected override void OnFixedStep() => heap.Step(follow.body);

    /// <summary>Metres below the grass, from the first visit on.</summary>
    internal float DepthOf(float height) => MathF.Max(0, DigPit.Surface - height) + (m_StartLevel - 1) * DigPit.FloorHeight;

    /// <summary>Nothing is dug or earned from now on.</summary>
    public void QuitGame()
    {
        StopRoutines();
        diggerHead.Stop();
        foreach (var level in m_DigLevels)
            level.Close();
        ReleaseTemplates();
        diggerHead.Release();
        foreach (var piece in effectRoot.Object.GetAllBelow<DiggerPiece>())
        {
            piece.Reset();
            Clones.GiveBack(piece.Object);
        }
        foreach (var mine in mines)
            Clones.GiveBack(mine.Object);
        Rewards.Keep();
    }
}
