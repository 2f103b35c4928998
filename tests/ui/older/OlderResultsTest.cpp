// Older windows that show the result of joining things, or the possible results.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Image.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_EightStoneInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/widgets/SlotReel.h"
#include "ui/growth/guardians/Spirits.h"
#include "ui/older/make/ItemMakeAcquireInfo.h"
#include "ui/older/synthesis/ListItem_RandomResult.h"
#include "ui/older/synthesis/RandomResultUIContainer.h"

namespace {
// Builds older result windows from their templates, drives them with taps and direct calls, and
// compares their texts and pictures with the text tables. Shown and Stone serve the card test:
// Stone finds a result to hand in, Shown reads which picture its reel stopped at. The last test
// needs no window and asks a table row for a seller's name.
class OlderResultsTest : public ItemsFixture {
protected:
    // The picture that stands in the middle of a reel.
    static std::string Shown(const SlotReel& reel) {
        // A reel holds several pictures, so the one less than 10 units from its middle counts; if
        // none is that near, the text is empty.
        for (const auto& picture : reel.Items)
            if (std::abs(MiddleOf(picture->Object()).Y - MiddleOf(reel.Object()).Y) < 10) return picture->SpriteName();
        return "";
    }
    // An eight stone of this grade.
    static int Stone(int grade) {
        for (const auto& [index, row] : TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo)
            if (row->iES_Grade == grade) return index;
        return 0;
    }
};
} // namespace

TEST_F(OlderResultsTest, CardsAreTurnedOneByOneOrAllAtOnce) {
    const auto window = Templates::Make<RandomResultUIContainer>("RandomResultUIContainer", canvas);
    int asked = 0;
    const struct {
        int Left; // how many stones are left to join; each joining takes four
        const char* Button;
        bool GoesOn;
    } rounds[] = {{4, "다음", true}, {3, "확인", false}};
    // With 4 stones left one more joining is possible, so the window stays open for it; with 3 it
    // closes. The second round reuses the window, so its cards must start afresh.
    for (const auto& [left, button, goesOn] : rounds) {
        window->ResultStart(
            RandomResultUIContainer::EightStones, {Stone(1), 0, Stone(3)}, [&] { ++asked; }, left);
        App::RunFrames(2);
        EXPECT_EQ(window->Text_ConfirmOrNext->GetText(), button);
        const auto& cards = window->ListItem_RandomResult;
        EXPECT_FALSE(cards[1]->Object().ActiveSelf());
        EXPECT_FALSE(window->Button_Confirm->TakesTouches);
        // One card is turned by hand, then the rest together. The button must wait for both: it is
        // off after 0.5 seconds and on after 6.5.
        ASSERT_TRUE(Tap(&cards[0]->Object()));
        window->AllOpen();
        Pass(0.5);
        EXPECT_FALSE(window->Button_Confirm->TakesTouches) << "the first still spins";
        Pass(6);
        // The middle result is 0, so the stones keep places 0 and 2 instead of moving together.
        for (const auto& [card, stone] : {std::pair(0, Stone(1)), {2, Stone(3)}}) {
            const auto& row = *TextDataHolder::GetTextData_EightStoneInfo().m_dicTextData_EightStoneInfo[stone];
            EXPECT_EQ(cards[card]->Text_Name->GetText(), row.strES_Name);
            EXPECT_EQ(Shown(*cards[card]->myslot), row.strES_Icon);
        }
        EXPECT_TRUE(window->Button_Confirm->TakesTouches);
        ASSERT_TRUE(Tap(&window->Button_Confirm->Object()));
        EXPECT_EQ(window->Object().ActiveSelf(), goesOn) << "the next ones are joined";
    }
    EXPECT_EQ(asked, 2);
}

TEST_F(OlderResultsTest, TellsWhatJoiningCanBringTheNextGradeFirst) {
    const auto window = Templates::Make<ItemMakeAcquireInfo>("ItemMakeAcquireInfo", canvas);
    List<std::string> expected;
    for (int grade : {4, 3})
        for (int index : Spirits::Guardians().All())
            if (const auto guardian = Spirits::Guardians().Find(index); guardian->Grade == grade)
                expected.Add(guardian->Name);
    window->SinSuAcquireOpen(3);
    const auto& rows = window->ListItem_SinSuAcquire;
    // Rows past the end of the expected list must be hidden and without a name.
    for (int i = 0; i < rows.Count(); ++i) {
        EXPECT_EQ(rows[i]->Object().ActiveSelf(), expected.Has(i));
        EXPECT_EQ(rows[i]->Text_Name->GetText(), expected.Has(i) ? expected[i] : "");
    }
    EXPECT_FALSE(window->EightStoneAcquireCon->ActiveSelf());
    window->Open(-1);
    EXPECT_FALSE(window->Object().ActiveSelf()) << "there is no such item";
}

TEST_F(OlderResultsTest, NamesSellersInTheLanguageThatWasReadLast) {
    const auto& known = TextDataHolder::GetTextData_ItemAcquireInfo().m_dicTextData_ItemAcquireInfo;
    ASSERT_FALSE(known.Empty());
    const auto& [item, sources] = *known.begin();
    const auto& source = sources->list_Item_Acquire[0];
    auto* seller = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Get(source.Npc);
    ASSERT_TRUE(seller);
    // The name changes after the tables were read, so it is found only if the source looks up its
    // seller when asked.
    seller->strNPC_Name = "Smith";
    EXPECT_EQ(source.Name(), "Smith");
}
