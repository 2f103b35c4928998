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
    static constexpr int Own = 5, Transformed = 150, Awakened = 201, AwakenedWoman = 202;
    struct Case {
        int Shown;
        int Transform = 0;
        bool HidesTransform = false;
        int Awakening = 0;
        bool HidesAwakening = false, IsAwake = false;
        PCSex Sex = PCSex::Man;
    };
    const Case cases[] = {
        {.Shown = Own},
        {.Shown = Transformed, .Transform = 30},
        {.Shown = Awakened, .Transform = 30, .Awakening = 12, .IsAwake = true},
        {.Shown = AwakenedWoman, .Transform = 30, .Awakening = 12, .IsAwake = true, .Sex = PCSex::Woman},
        {.Shown = Transformed, .Transform = 30, .Awakening = 12, .HidesAwakening = true, .IsAwake = true},
        {.Shown = Transformed, .Transform = 30, .Awakening = 12}, // its time is over
        {.Shown = Own, .Transform = 30, .HidesTransform = true, .Awakening = 12},
        {.Shown = Transformed, .Transform = 30, .Awakening = 13, .IsAwake = true}, // which nobody knows
        {.Shown = Own, .Transform = 31, .Awakening = 13, .IsAwake = true},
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
