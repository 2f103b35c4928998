// The other window of draws, whose cards lie in pairs after a synthesis.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "engine/world/AnimationTable.h"
#include "protocol/Growth.h"
#include "ui/draws/ListItem_Gacha.h"
#include "ui/draws/UICon_Confirm_Gacha.h"

namespace {
class CardWindowTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        AnimationTable::ReadFolder();
        window = Templates::Make<UICon_Confirm_Gacha>("UICon_Confirm_Gacha", canvas);
    }
    void Draw(const List<int>& gems, SummonType summon, GachaType kind = GachaType::GEM) {
        window->ConfirmGacha(nullptr, kind, summon, FakeType::No, GoodsType_Shop::None, gems, 0, 0, 1);
        Pass(4);
    }
    void Pass(double seconds) {
        for (; seconds > 0; seconds -= 0.05) App::RunFrame(0.05);
    }
    static List<int> Used(const List<Ref<ListItem_Gacha>>& boxes) {
        List<int> places;
        for (int i = 0; i < boxes.Count(); ++i)
            if (boxes[i]->Object().ActiveSelf()) places.Add(i);
        return places;
    }

    Ref<UICon_Confirm_Gacha> window;
};
} // namespace

TEST_F(CardWindowTest, FewResultsOfASynthesisTakeOnePlaceOfEachPair) {
    Draw({101, 102, 103, 104}, SummonType::Synthesis);
    EXPECT_EQ(Used(window->SynthesisGachaBox), (List<int>{0, 2, 4, 6}));
    Draw({101, 102, 103, 104, 105, 106}, SummonType::Synthesis);
    EXPECT_EQ(Used(window->SynthesisGachaBox), (List<int>{0, 1, 2, 3, 4, 5}));
    Draw({0, 101, 102}, SummonType::Redraw);
    EXPECT_EQ(Used(window->RedrawBox), (List<int>{0, 1}));
}

TEST_F(CardWindowTest, GoodCardsOpenLast) {
    Draw({101, 104, 102, 105}, SummonType::Redraw, GachaType::GEM);
    const auto& cards = window->RedrawBox;
    ASSERT_TRUE(Tap(&window->Btn_All->Object()));
    Pass(1);
    EXPECT_TRUE(cards[0]->IsOpen() && cards[2]->IsOpen());
    EXPECT_FALSE(cards[1]->IsOpen());
    // Held long enough, it opens by itself.
    Input::Press(MiddleOf(cards[3]->Object()));
    Pass(3);
    Input::Release();
    Pass(0.2);
    EXPECT_TRUE(cards[3]->IsOpen());
    ASSERT_TRUE(Tap(&window->Btn_All->Object()));
    Pass(3);
    EXPECT_TRUE(cards[1]->IsOpen());
    ASSERT_TRUE(Tap(&window->Btn_Close->Object()));
    EXPECT_FALSE(window->Object().ActiveSelf());
}
