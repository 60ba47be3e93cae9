/*
 * Builds the floors of a visit from loaded templates, one below the other, and ties their
 * pictures, gates and mines to the pit and the heap. LoadTemplates must have counted down to zero
 * without a failure before CreateLevel runs. CreateLevel adds to terrains and m_DigLevels in step,
 * so an index means the same floor in both, and index 0 is the floor where the visit starts. Cut
 * takes earth out of the pit and the pictures alike. When a new floor is reached,
 * CheckNeedCreateNew builds ahead and OpenPit then lowers the bottom.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// The floors of a visit, their gates and what lies in them.
public sealed partial class DigGameMgr
{
    /// <summary>
    /// Floor templates are keyed 1 to 4, and row.map must be one of these, or the lookup in
    /// CreateLevel throws.
    /// </summary>
    const int Kinds = 4;
    const float VeinHeight = 4, Darkest = 0.65f, DarkerEachFloor = 0.3f;

    readonly Dictionary<int, SceneObject> m_FloorPre = [];
    readonly List<DigGround> terrains = [];
    readonly List<DigLevel> m_DigLevels = [];
    readonly List<DigMine> mines = [];

    SceneObject? m_MinePreCrystal, m_MinePreSuperMine, m_PiecePreSuperMine, m_PiecePreCrystal, m_PreDigLevel;
    double lastTip = -2;

    /// <summary>Answers how many are still missing.</summary>
    Func<int> LoadTemplates(Action fail)
    {
        (string Name, Action<SceneObject> Keep)[] wanted =
        [
            ("MineSmall", template => m_MinePreCrystal = template), ("MineBig", template => m_MinePreSuperMine = template),
            ("StonePiece_SuperMine", template => m_PiecePreSuperMine = template),
            ("StonePiece_Crystal", template => m_PiecePreCrystal = template),
            ("Pre_Floor_1", template => m_FloorPre[1] = template), ("Pre_Floor_2", template => m_FloorPre[2] = template),
            ("Pre_Floor_3", template => m_FloorPre[3] = template), ("Pre_Floor_4", template => m_FloorPre[4] = template),
            ("Pre_DigLevel", template => m_PreDigLevel = template),
        ];
        // Some answer at once.
        var left = wanted.Length;
        foreach (var (name, keep) in wanted)
            AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>(name, (template, _) =>
            {
                if (template == null)
                    fail();
                else
                    keep(template);
                // Counts failures too, and only after keep has stored the template, so at zero
                // each answer has been dealt with.
                left--;
            });
        return () => left;
    }

    void ReleaseTemplates()
    {
        // The names must match those in LoadTemplates; a template added there needs its release
        // here.
        foreach (var name in (string[])["MineSmall", "MineBig", "StonePiece_SuperMine", "StonePiece_Crystal", "Pre_DigLevel"])
            AddressableResMgr.S.ReleaseCachedAssetByName(name);
        for (var kind = 1; kind <= Kinds; kind++)
            AddressableResMgr.S.ReleaseCachedAssetByName($"Pre_Floor_{kind}");
        m_FloorPre.Clear();
        m_MinePreCrystal = m_MinePreSuperMine = m_PiecePreSuperMine = m_PiecePreCrystal = m_PreDigLevel = null;
    }

    /// <summary>The next floor down. Below the last one of the table there is none.</summary>
    public void CreateLevel(int index)
    {
        // In a visit that starts on floor 5, index 0 is row 5 and index 1 is row 6.
        if (TDDigLevelInfoTable.Find(index + m_StartLevel) is not { } row)
            return;
        var down = new Vector3(0, -DigPit.FloorHeight * index, 0);
        var ground = Templates.Instantiate(m_FloorPre[row.map], floorRoot).Get<DigGround>()!;
        ground.Transform.LocalPosition = down;
        terrains.Add(ground);
        pit.AddFloor(ground.Caves);

        var level = Templates.Instantiate(m_PreDigLevel!, levelRoot).Get<DigLevel>()!;
        level.Transform.LocalPosition = down;
        level.Init(row);
        // Has to come before the mines: Place reads their anchor and level number from this list.
        m_DigLevels.Add(level);

        CreateSuperMine(index, row.superMinePos, row.superMineValue);
        // That of the first floor may have been taken in an earlier visit.
        if (row.id > Data.crystalLevel)
            CreateCrystal(index, row.crystalPos, row.crystalValue);
        if (TDDigLevelInfoTable.Find(row.id + 1) is { } next)
            m_FloorPre[next.map].Get<DigGround>()!.Prepare();
    }

    public void CreateSuperMine(int index, int parent, int value) => Place(m_MinePreSuperMine!, index, parent, VeinHeight, value);
    public void CreateCrystal(int index, int parent, int value) => Place(m_MinePreCrystal!, index, parent, 0, value);

    void Place(SceneObject template, int index, int parent, float above, int value)
    {
        var mine = Clones.Take(template, levelRoot).Get<DigMine>()!;
        mine.Appear(m_DigLevels[index].lstMinePos[parent].Position + new Vector3(0, above, 0), value, m_DigLevels[index].level);
        // It stays listed until Forget takes it out; QuitGame gives back those that are still
        // here.
        mines.Add(mine);
    }

    internal void Forget(DigMine mine) => mines.Remove(mine);

    /// <summary>There is always one floor below the deepest open one.</summary>
    public void CheckNeedCreateNew()
    {
        // A visit from floor 5 begins with floors 5 and 6; reaching 6 adds index 2, which is floor
        // 7.
        if (curMaxLevel >= m_DigLevels.Count)
            CreateLevel(m_DigLevels.Count);
    }

    /// <summary>Down to the uppermost closed gate.</summary>
    void OpenPit()
    {
        // The floors are listed from the top down, so the first closed one is the uppermost. With
        // all gates open the deepest floor's bottom is the limit, which needs at least one floor.
        pit.Bottom = m_DigLevels.Find(level => !level.isOpen)?.top ?? m_DigLevels[^1].bottom;
        heap.Wake(default, float.PositiveInfinity);
    }

    internal DigLevel? LevelAt(float height)
    {
        // Each floor reaches half a unit past its bottom; in that overlap the upper one wins, as
        // it is asked first.
        foreach (var level in m_DigLevels)
            if (height < level.top && height > level.bottom - 0.5f)
                return level;
        return null;
    }

    /// <summary>Out of the ground and out of its picture.</summary>
    internal float Cut(Vector2 place, float radius)
    {
        var area = pit.Cut(place, radius);
        if (area <= 0)
            return 0;
        // A cut near a seam shows in two pictures, so the reach is half a floor plus the radius,
        // with 0.5 to spare.
        foreach (var ground in terrains)
            if (MathF.Abs(ground.Transform.Position.Y - place.Y) < DigPit.FloorHeight / 2 + radius + 0.5f)
                ground.Cut(place, radius);
        heap.Wake(place, radius + 0.8f);
        return area;
    }

    /// <summary>The saw opens what it reaches.</summary>
    internal void Touch(Vector2 place, float radius)
    {
        foreach (var mine in mines)
            if (Vector2.Distance(mine.place, place) < mine.radius + radius)
                mine.Open(new(place, 0));
    }

    /// <summary>
    /// One and a half floor heights below the surface gives index 1; heights above the grass take
    /// the first floor's colour, those below the last floor the last one's.
    /// </summary>
    internal Vector4 CrumbColorAt(float height) => terrains.Count == 0 ? default
        : terrains[Math.Clamp((int)((DigPit.Surface - height) / DigPit.FloorHeight), 0, terrains.Count - 1)].CrumbColor;

    /// <summary>The saw runs against a closed gate.</summary>
    internal void TellGateClosed()
    {
        // Two seconds count from the last touch, not from the last message: touches at 10, 11 and
        // 12.5 seconds give one message, at 10.
        if (Clock.Now - lastTip > 2 && m_DigLevels.Exists(level => !level.isOpen))
        {
            AudioMgr.S.PlaySound(AudioID.AUDIO_DIG_LOCKED);
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("dig_tips"));
        }
        // As long as it presses on, it has been told.
        lastTip = Clock.Now;
    }

    /// <summary>Only the digger brings light; the deeper, the more that counts.</summary>
    protected override void OnLateFrame()
    {
        var head = diggerHead.Transform.Drawn.Translation;
        // One floor height below zero gives 0.3, two give 0.6, and from about 2.2 on it stays at
        // 0.65, so the picture never goes fully dark.
        var darkness = Math.Clamp(-virtualCamera.Transform.Position.Y / DigPit.FloorHeight * DarkerEachFloor, 0, Darkest);
        foreach (var ground in terrains)
            ground.Light(new(head.X, head.Y), darkness);
    }
}
