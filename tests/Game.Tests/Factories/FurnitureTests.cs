/*
 * Runs a chair line in the furniture world and checks how its output is stacked. The constructor
 * loads the map and steps frames until it is ready. The test then stocks the store, hires a
 * carrier and looks for a visible piece at the place computed for each stored chair.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class FurnitureTests : LineTest
{
    const int Store1 = 8811, ChairMaker = 8801;

    static FurnitureWarehouseCtrller TimberStore => Building<FurnitureWarehouseCtrller>(Store1);

    public FurnitureTests()
    {
        FarmMgr.S.LoadMap(MapData.FurnitureWorld);
        // Stops after 1200 frames, so a world that does not get ready cannot hang the test.
        for (var i = 0; i < 1200 && !(Maps.curMapIndex == MapData.FurnitureWorld && FarmMgr.S.IsWorldReady); i++)
            Frames(1);
        Play(1);
    }

    [Fact]
    public void Carriers_bring_timber_from_the_store_and_chairs_pile_up_in_layers_of_four()
    {
        Fill(Store(Store1, ItemTypeEnum.FineWood), 40, kind: 0);
        Hire(ChairMaker, pack: 6);
        var chairs = Store(ChairMaker, ItemTypeEnum.Chair1);
        while (chairs.lstUnstackItems.Count == 0)
            Frames(1);
        Play(25);
        Assert.InRange(chairs.lstUnstackItems.Count, 10, 12);

        var line = Building<FactoryBuildingCtrller_Machine>(ChairMaker);
        var spacing = TDItemConfTable.GetData((int)ItemTypeEnum.Chair1)!.offsetPos;
        // The divisions are between integers: chair 5 gets x 0.5, layer 1 and z -0.5.
        var places = chairs.lstUnstackItems.Select((_, i) => line.m_OutTrigger.Transform.LocalPosition + new Vector3(0, 0.1f, 0) + spacing * new Vector3(i % 2 - 0.5f, i / 4, i % 4 / 2 - 0.5f));
        Assert.All(places, place => Assert.Contains(Pieces(line, "Pre_Chair1"), chair => Vector3.Distance(place, chair.LocalPosition) < 0.001f));
    }
}
