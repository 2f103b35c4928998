// No table names something that doesn't exist, and the check finds it if one does.
#include "tables/quests/TableCheck.h"

#include "tables/OwnCharacterTest.h"

#include "engine/Assets.h"
#include "game/records/QuestRecords.h"
#include "map/SkillManage.h"
#include "tables/DataHolder.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "world/field/AssetInfos.h"
#include "world/field/GOPoolManager.h"

namespace {
// All tables of the project. Every skill has a look here, as the real looks aren't loaded.
class TableCheckTest : public OwnCharacterTest {
protected:
    // The pack holds a single look under the name "*", which serves for every skill.
    void SetUp() override {
        OwnCharacterTest::SetUp();
        ReadAllTables();
        PackWriter looks;
        looks.Add("*", SkillInfo::PackType, "{}");
        DataHolder::Instance().AssetBundle_SkillInfo = ContentPack::OpenBytes(looks.Bytes());
        GameMain& game = Game();
        game.SkillManage_ = game.Object().AddComponent<SkillManage>();
        game.EffectPoolManager = SceneObject::Create("Effects")->AddComponent<GOPoolManager>();
    }
    // The pack hangs on the shared DataHolder, which outlasts this test, so it is taken out again.
    void TearDown() override {
        DataHolder::Instance().AssetBundle_SkillInfo = nullptr;
        OwnCharacterTest::TearDown();
    }
};
} // namespace

TEST_F(TableCheckTest, NothingLeadsNowhere) {
    // Each finding becomes a failure of its own, so one run shows them all. As the real tables are
    // read, a changed table can break this test without any change of code.
    for (const std::string& finding : TableCheck::Run()) ADD_FAILURE() << finding;
}

// Five wrong references are put into tables that are otherwise in order. The exact count below
// relies on that: a finding that the real tables already cause would be counted too.
TEST_F(TableCheckTest, TellsWhatIsMissing) {
    constexpr int Quest = 2, Request = 102; // a quest to hunt hares, and a request to collect tusks
    auto& quest = *TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[Quest];
    quest.dicQuest_RewardItem[JOB_TYPE::SWORDMAN][0].ItemIndex = 77;
    // Of these three targets 2001 passes, 3001 is reported in a wording of its own, and 88 is
    // reported as an npc that doesn't exist.
    quest.List_QuestTarget[0].iQuest_Goal_Target = {2001, 3001, 88};
    auto& request = *TextDataHolder::GetTextData_Request().m_dicTextData_Request[Request];
    request._i32DropItem = 99;
    // A warp index of 0 is reported like a missing one; it doesn't mean that the request has no
    // warp.
    request._i32_WarpInfoIndex = 0;
    const List<std::string> findings = TableCheck::Run();
    ASSERT_EQ(findings.Count(), 5);
    // Only the ends of the findings are compared, and in any order. The last one must also begin
    // with the table of the requests, so these are checked after the quests.
    for (const char* found : {"퀘스트 인덱스 :  2 / 없는 아이템 인덱스 : 77", "주세요 2 / 해당 npc 인덱스 : 3001",
                              "퀘스트 인덱스 :  2 / 없는 npc 인덱스 : 88", "인덱스 : 102 / 아이템 인덱스 : 99",
                              "인덱스 : 102 / 워프인덱스 : 0"})
        EXPECT_TRUE(std::any_of(findings.begin(), findings.end(), [&](const std::string& finding) {
            return finding.ends_with(found);
        })) << found;
    EXPECT_TRUE(findings.Last().starts_with("Harvolen_LocalquestInfo: "));
}
