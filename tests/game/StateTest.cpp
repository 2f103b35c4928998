// The state of the game, and what of it is kept until the next start.
#include "GameTest.h"
#include "TemporaryFolder.h"
#include "engine/Preferences.h"
#include "game/records/GrowthRecords.h"
#include "game/rules/PlacedStones.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using StateTest = GameTest;

TEST_F(StateTest, OneGameStateAtATime) {
    Ref<GameMain> first = GameMain::Instance;
    Ref<SceneObject> second = SceneObject::Create("Second");
    second->AddComponent<GameMain>();
    App::RunFrames(1);
    EXPECT_FALSE(second);
    EXPECT_TRUE(first);
    EXPECT_EQ(GameMain::Instance, first);

    SceneObject::Destroy(&first->Object());
    App::RunFrames(1);
    EXPECT_THROW(Game(), MissingReference);
}

TEST_F(StateTest, OwnCharacterValuesNeedNoCharacter) {
    Game().SetLifeAction(true);
    EXPECT_FALSE(Game().bLifeAction());
    EXPECT_TRUE(HasLogged("calling not initialized myPC"));

    Game()._FieldObjectManage->myPC = SceneObject::Create("PC")->AddComponent<PC>();
    Game().SetLifeAction(true);
    EXPECT_TRUE(Game().bLifeAction());
}

TEST_F(StateTest, AGemIsFoundByItsPlace) {
    auto gem = std::make_shared<GemData>(stGem{._i64Unique = 7});
    Game().dic_gemData.Add(7, gem);
    Game().GemPageUniques = {{0, 7, 8}};
    EXPECT_EQ(Game().GetEquipGemData(0, 1), gem);
    EXPECT_EQ(Game().GetEquipGemData(0, 0), nullptr);
    EXPECT_EQ(Game().GetEquipGemData(1, 0), nullptr);
    EXPECT_FALSE(HasLogged("GemData에 없는 유니크"));
    EXPECT_EQ(Game().GetEquipGemData(0, 2), nullptr);
    EXPECT_TRUE(HasLogged("GemData에 없는 유니크: 8"));
}

// The server doesn't keep the placed stones, and a client may end at any moment.
TEST_F(StateTest, PlacedStonesAreWrittenAtOnce) {
    const TemporaryFolder folder;
    OpenStores(folder.Path());
    Game().listEightStone_RegistData = {1101, 0, 1103};
    PlacedStones::Remember();
    App::RunFrames(1);
    OpenStores(folder.Path()); // as the next start does
    PlacedStones::Recall();
    EXPECT_EQ(Game().listEightStone_RegistData[2], 1103);
    Preferences().Detach();
}

// The define table can ask for the time of the place instead.
TEST_F(StateTest, ClocksShowTheKoreanHour) {
    EXPECT_EQ(GameMain::GetTime_ByLocal(0), 9u * 3600) << "dungeons open and close by it";
}

} // namespace
