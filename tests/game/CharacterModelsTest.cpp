// Which body a character shows.
#include "GameTest.h"
#include "protocol/Structures.h"
#include "protocol/enums/GameState.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/growth/TextData_AwakeTrans.h"
#include "tables/growth/TextData_TransformInfo.h"

class CharacterModelsTest : public GameTest {
protected:
    static auto& Awakenings() { return TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans; }
    static auto& Transforms() { return TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo; }
    static auto& Bodies() { return TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo; }

    void SetUp() override {
        GameTest::SetUp();
        awake._i32PCIndex_Man = 201;
        awake._i32PCIndex_WoMan = 202;
        transform.strTransform_PcInfoID = 150;
        first.strPC_InfoFile = "first";
        second.strPC_InfoFile = "second";
        Awakenings().Set(12, &awake);
        Transforms().Set(30, &transform);
        Bodies().Set(1, &first);
        Bodies().Set(2, &second);
    }
    void TearDown() override {
        Awakenings().Clear();
        Transforms().Clear();
        Bodies().Clear();
        GameTest::TearDown();
    }

    _TextData_AwakeTrans awake;
    _TextData_TransformInfo transform;
    _TextData_PCInfo first, second;
};

// An awakening lies over a transformation, and that over the class, as long as the tables know them and nobody hides
// them.
TEST_F(CharacterModelsTest, TheUppermostLookIsShown) {
    constexpr int Own = 5;
    const struct {
        PCSex Sex;
        int Transform;
        bool HidesTransform;
        int Awakening;
        bool HidesAwakening, IsAwake;
        int Shown;
    } cases[] = {
        {PCSex::Man, 0, false, 0, false, false, Own},  {PCSex::Man, 30, false, 0, false, false, 150},
        {PCSex::Man, 30, false, 12, false, true, 201}, {PCSex::Woman, 30, false, 12, false, true, 202},
        {PCSex::Man, 30, false, 12, true, true, 150},  {PCSex::Man, 30, false, 12, false, false, 150},
        {PCSex::Man, 30, true, 12, false, false, Own}, {PCSex::Man, 30, false, 13, false, true, 150},
        {PCSex::Man, 31, false, 13, false, true, Own},
    };
    for (const auto& one : cases)
        EXPECT_EQ(Game().FindPcIndex(one.Sex, Own, one.Transform, one.HidesTransform, one.Awakening, one.HidesAwakening,
                                     one.IsAwake),
                  one.Shown)
            << &one - cases;
    EXPECT_EQ(Game().FindPcIndexTest(), 0) << "nobody has come";
}

TEST_F(CharacterModelsTest, AnUnknownBodyIsTheFirstOne) {
    EXPECT_EQ(Game().GetControllerName(2), "second");
    EXPECT_EQ(Game().GetControllerName(99), "first");
    Bodies().Remove(1);
    EXPECT_EQ(Game().GetControllerName(99), "first") << "it stays";
}
