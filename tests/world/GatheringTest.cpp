// Fishing, and gathering on the ground.
#include "world/ControlTest.h"

#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Toggle.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/enums/FieldActions.h"
#include "protocol/enums/Items.h"
#include "world/control/Gathering.h"

using GatheringTest = ControlTest;

// The rows of tiles are written as the map shows them, from north to south. The character stands in the middle.
TEST_F(GatheringTest, FishesTowardsTheWater) {
    using namespace Neighbour;
    constexpr int Side = 3;
    const Tile* const water = Tile::Named("Fishing");
    // Straight directions win over diagonal ones: with the whole northern row wet he faces North,
    // not NorthWest. Between straight ones North is taken when all around is wet, and West where
    // both West and South are.
    const struct {
        std::array<std::string, Side> Rows;
        int Faces;
    } cases[] = {{{"~..", "...", "..."}, NorthWest}, {{".~.", "...", "..."}, North}, {{"...", "..~", "..."}, East},
                 {{"...", "...", "~.."}, SouthWest}, {{"~~~", "...", "..."}, North}, {{"~..", "~..", "~.."}, West},
                 {{"...", "~..", "~~~"}, West},      {{"...", "...", ".~~"}, South}, {{"~~~", "~.~", "~~~"}, North},
                 {{"...", "...", "..."}, None}};
    for (const auto& [rows, faces] : cases) {
        // A tile's index is x + 3 * y with y growing northwards. The rows "~..", "...", "..."
        // become "......~..", so the water has index 6, which is x 0 and y 2, northwest of the
        // middle at {1, 1}.
        const std::string tiles = rows[2] + rows[1] + rows[0]; // the game stores the southern row first
        SCOPED_TRACE(tiles);
        Game().BoundSizeX = Side;
        Game().AllTiles.Clear();
        for (const char tile : tiles) Game().AllTiles.Add(tile == '~' ? water : nullptr);
        Gathering::Get().CheckWaterTile({1, 1}, false);
        EXPECT_EQ(Gathering::Get().iSaveDirIndex, faces);
        // The button slides, so its place is measured after it has had time to arrive.
        Pass(0.5);
        const Vector3 corner = screen->Toggle_LifeAction->Object().Rectangle()->WorldCorners()[0];
        // The corner lies left of the screen's right edge exactly when the button is in view;
        // without water it must stay outside.
        EXPECT_EQ(corner.X < Input::ScreenSize().X, faces != None) << "where there is water the button slides in";
    }
}

TEST_F(GatheringTest, WhoFightsGathersNoLonger) {
    using LifeStep::Herbs, LifeStep::Failed;
    SettingsArrive();
    ShowMessages();
    const std::string inVain = GameMain::GetTranslationFile("UI.PlayerControl.ERROR.MSG.1");
    Gathering::Get().LifeActionResultItem(Herbs);
    EXPECT_TRUE(Game().bLifeAction());
    // The hare stands one tile away, so the attack can begin from where he is.
    control->SetClickedTarget_New(Hare(8, 101, 100));
    control->AttackToggle_New(true);
    EXPECT_FALSE(Game().bLifeAction());
    Gathering::Get().LifeActionResultItem(Herbs); // this gathering had begun before
    EXPECT_FALSE(Game().bLifeAction());
    // A failure normally has its own message. It must not be shown for a gathering that the fight
    // has already ended.
    Gathering::Get().LifeActionResultItem(Failed);
    EXPECT_FALSE(IsTold(inVain)) << "he has gone on to something else";
    Gathering::Get().LifeActionDelay(0); // the answer to a cast that he has given up
    // Gives a delay that was wrongly started the time to run out and set the flag again.
    Pass(1);
    EXPECT_FALSE(Game().bLifeAction());
}

TEST_F(GatheringTest, AWornToolWearsOut) {
    constexpr uint64_t Unique = 33;
    SettingsArrive();
    auto sickle = std::make_shared<ItemLiveData_New>();
    sickle->index = Thing;
    sickle->unique = Unique;
    sickle->durability = 2;
    // The bag and the list of worn things are joined by the item's id: the second one holds just
    // the id and a place, and the durability is found through the first. Both entries are needed.
    Game().inventoryItems_New.Set(Unique, sickle);
    Game().equipedItem.Set(Unique, ItemEquipPos_New::ITEM_POS_MAX);
    Gathering::Get().LifeActionResultItem(LifeStep::Field);
    // One gathering costs one point, from 2 to 1, on the very item that the bag holds, as the
    // pointer is shared.
    EXPECT_EQ(sickle->durability, 1u);
}
