// Which body a character shows.
#include "GameTest.h"
#include "protocol/PackedDetails.h"
#include "protocol/Structures.h"
#include "protocol/enums/GameState.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_PCInfo.h"
#include "tables/growth/TextData_AwakeTrans.h"
#include "tables/growth/TextData_TransformInfo.h"

// Fills the tables for awakenings, transformations and bodies with a few rows, then asks the game
// which body a packed character description leads to. The fixture owns the rows and hands their
// addresses to the tables, so the tests can use plain numbers such as 30 for a transformation and
// 150 for its body. One test goes through the order of the looks, and the other through the name
// that belongs to a body.
class CharacterModelsTest : public GameTest {
protected:
    static auto& Awakenings() { return TextDataHolder::GetTextData_AwakeTrans().m_dicTextData_AwakeTrans; }
    static auto& Transforms() { return TextDataHolder::GetTextData_TransformInfo().m_dicTextData_TransformInfo; }
    static auto& Bodies() { return TextDataHolder::GetTextData_PCInfo().m_dicTextData_PCInfo; }

    void SetUp() override {
        GameTest::SetUp();
        awake._i32PCIndex_Man = AwakenedMan;
        awake._i32PCIndex_WoMan = AwakenedWoman;
        transform.strTransform_PcInfoID = Transformed;
        first.strPC_InfoFile = "first";
        second.strPC_InfoFile = "second";
        // With a row at 0, the case "neither" proves something: a character whose numbers are 0
        // must still show the body of its class, and not the one that row 0 names.
        for (const int index : {Awakening, 0}) Awakenings().Set(index, &awake); // tables may have a row for nobody
        for (const int index : {Transform, 0}) Transforms().Set(index, &transform);
        Bodies().Set(FirstBody, &first);
        Bodies().Set(SecondBody, &second);
    }

    // The bodies that the rows below name.
    static constexpr int Transformed = 150, AwakenedMan = 201, AwakenedWoman = 202;
    static constexpr int Transform = 30, Awakening = 12, FirstBody = 1, SecondBody = 2;
    static constexpr int UnknownTransform = 31, UnknownAwakening = 13, UnknownBody = 99; // numbers that are in no table
    _TextData_AwakeTrans awake;
    _TextData_TransformInfo transform;
    _TextData_PCInfo first, second;
};

// A character shows the body of its awakening, else that of its transformation, else that of its class. Bodies that are
// hidden or missing in the tables are passed over.
TEST_F(CharacterModelsTest, TheUppermostLookIsShown) {
    // SetUp adds no body row for 5, and none for 150, 201 or 202 either. The answer is the number
    // itself, whether or not a body is listed under it.
    static constexpr int OfClass = 5;
    struct Case {
        const char* What;
        int Shown;
        int TransformedBy = 0;
        bool HidesTransform = false;
        int AwakenedBy = 0;
        bool HidesAwakening = false, CanAwaken = false;
        PCSex Sex = PCSex::Man;
    };
    // An awakening counts when CanAwaken is set, it isn't hidden and its number is in the table.
    // If one of these fails, the transformation is tried by its own flag and table, and then the
    // class. With numbers 31 and 13 both lookups fail, which leaves 5.
    const Case cases[] = {
        {.What = "neither", .Shown = OfClass},
        {.What = "a transformation", .Shown = Transformed, .TransformedBy = Transform},
        {.What = "a man's awakening",
         .Shown = AwakenedMan,
         .TransformedBy = Transform,
         .AwakenedBy = Awakening,
         .CanAwaken = true},
        {.What = "a woman's awakening",
         .Shown = AwakenedWoman,
         .TransformedBy = Transform,
         .AwakenedBy = Awakening,
         .CanAwaken = true,
         .Sex = PCSex::Woman},
        {.What = "a hidden awakening",
         .Shown = Transformed,
         .TransformedBy = Transform,
         .AwakenedBy = Awakening,
         .HidesAwakening = true,
         .CanAwaken = true},
        {.What = "an awakening whose time is over",
         .Shown = Transformed,
         .TransformedBy = Transform,
         .AwakenedBy = Awakening},
        {.What = "a hidden transformation",
         .Shown = OfClass,
         .TransformedBy = Transform,
         .HidesTransform = true,
         .AwakenedBy = Awakening},
        {.What = "an unknown awakening",
         .Shown = Transformed,
         .TransformedBy = Transform,
         .AwakenedBy = UnknownAwakening,
         .CanAwaken = true},
        {.What = "nothing known",
         .Shown = OfClass,
         .TransformedBy = UnknownTransform,
         .AwakenedBy = UnknownAwakening,
         .CanAwaken = true},
    };
    for (const auto& one : cases) {
        using namespace PersonDetail;
        PC_Info_New who;
        who.dwDetail = Gender.Of(ToInt(one.Sex)) | HidesTransform.Of(one.HidesTransform);
        who.dwDetail2 = Body.Of(OfClass);
        // The fixture has constants named Transform and Awakening, which hide the packed fields of
        // the same names. Hence the fields are written with their namespace here.
        who.dwDetail3 = PersonDetail::Transform.Of(one.TransformedBy);
        // The number of the awakening and its two flags share one word, each in its own bits, so
        // they are joined with "or".
        who.dwDetail4 = PersonDetail::Awakening.Of(one.AwakenedBy) | HidesAwakening.Of(one.HidesAwakening) |
                        CanAwaken.Of(one.CanAwaken);
        EXPECT_EQ(Game().FindPcIndex(who), one.Shown) << one.What;
    }
    EXPECT_EQ(Game().FindPcIndexTest(), 0) << "nobody has come";
}

TEST_F(CharacterModelsTest, AnUnknownBodyIsTheFirstOne) {
    EXPECT_EQ(Game().GetControllerName(SecondBody), "second");
    // 99 has no row, so the name comes from row 1.
    EXPECT_EQ(Game().GetControllerName(UnknownBody), "first");
}
