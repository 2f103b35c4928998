// Draws that show cards, for players who have chosen that in the settings.
#include "ui/items/ItemsFixture.h"

#include "GemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/world/AnimationTable.h"
#include "game/Settings.h"
#include "protocol/Growth.h"
#include "ui/draws/GachaResultCon.h"
#include "ui/draws/ListItem_Gacha.h"
#include "ui/draws/ShownDraw.h"
#include "ui/draws/UICon_Confirm_Gacha.h"
#include "ui/draws/UICon_Gacha.h"

namespace {
// Draw results are handed to the window manager as the game would do it, and the cards are then
// tapped, held and counted. SetUp turns on the setting for cards after the settings have arrived.
// Draw has to be called before window and cards are used, and each call sets them again. Used
// tells which places of a list of boxes are taken.
class CardWindowTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        AnimationTable::ReadFolder();
        SettingsArrive();
        Settings::ETC_GachaCards.Write(1);
    }
    void Draw(const List<int>& gems, SummonType summon) {
        manager->Confirm_Gacha(
            {.enGacha_Type = GachaType::GEM, ._SummonType = summon, .iReusltList = gems, ._Reversal = false});
        // The draw's show runs first, so the cards are read only after some seconds.
        Pass(4);
        window = manager->Find<UICon_Gacha>(enum_UICon::UICon_Gacha);
        cards = window->_Cards;
    }
    static List<int> Used(const List<Ref<ListItem_Gacha>>& boxes) {
        List<int> places;
        for (int i = 0; i < boxes.Count(); ++i)
            if (boxes[i]->Object().ActiveSelf()) places.Add(i);
        return places;
    }

    Ref<UICon_Gacha> window;
    Ref<UICon_Confirm_Gacha> cards;
};
} // namespace

TEST_F(CardWindowTest, FewResultsOfASynthesisTakeOnePlaceOfEachPair) {
    Draw({Gem(1, 1), Gem(1, 2), Gem(1, 3), Gem(1, 4)}, SummonType::Synthesis);
    EXPECT_EQ(Used(cards->SynthesisGachaBox), (List<int>{0, 2, 4, 6}));
    // Four results leave every second place free, while six are laid out one after the other.
    Draw({Gem(1, 1), Gem(1, 2), Gem(1, 3), Gem(1, 4), Gem(1, 5), Gem(1, 6)}, SummonType::Synthesis);
    EXPECT_EQ(Used(cards->SynthesisGachaBox), (List<int>{0, 1, 2, 3, 4, 5}));
    // A zero in the results is no gem: it gets no card and leaves no gap, so two places are used
    // for three entries.
    Draw({0, Gem(1, 1), Gem(1, 2)}, SummonType::Redraw);
    EXPECT_EQ(Used(cards->RedrawBox), (List<int>{0, 1}));
}

TEST_F(CardWindowTest, GoodCardsOpenLast) {
    Draw({Gem(1, 1), Gem(1, 4), Gem(1, 2), Gem(1, 5)}, SummonType::Redraw);
    const auto& boxes = cards->RedrawBox;
    // The first press on this button opens only the plain cards. The good ones, here places 1 and
    // 3, wait for the player to open them or for a second press.
    ASSERT_TRUE(Tap(&cards->Btn_All->Object()));
    Pass(1);
    EXPECT_TRUE(boxes[0]->IsOpen() && boxes[2]->IsOpen());
    EXPECT_FALSE(boxes[1]->IsOpen());
    // A card that is pressed for long opens when the player lets it go, but not before a certain time.
    for (const auto& [seconds, opens] : {std::pair{1.0, false}, {3.0, true}}) {
        // The card stays closed as long as it is held, even for three seconds. It opens on
        // release, and a hold of one second is too short for that.
        Input::Press(MiddleOf(boxes[3]->Object()));
        Pass(seconds);
        EXPECT_FALSE(boxes[3]->IsOpen());
        Input::Release();
        Pass(0.2);
        EXPECT_EQ(boxes[3]->IsOpen(), opens);
    }
    EXPECT_FALSE(cards->Btn_Close->Object().ActiveSelf());
    ASSERT_TRUE(Tap(&cards->Btn_All->Object()));
    Pass(3);
    EXPECT_TRUE(boxes[1]->IsOpen());
    ASSERT_TRUE(Tap(&cards->Btn_Close->Object()));
    EXPECT_FALSE(window->Object().ActiveSelf());
}

TEST_F(CardWindowTest, MoreResultsThanCardsDontHoldThePlayer) {
    // There are seven results and fewer cards. The button to close must appear once the cards are
    // open; waiting for results without a card would keep the player here.
    Draw({Gem(1, 1), Gem(1, 2), Gem(1, 1), Gem(1, 2), Gem(1, 1), Gem(1, 2), Gem(1, 1)}, SummonType::Redraw);
    ASSERT_TRUE(Tap(&cards->Btn_All->Object()));
    Pass(3);
    EXPECT_TRUE(cards->Btn_Close->Object().ActiveSelf());
}

TEST_F(CardWindowTest, RunsOfDrawsGoOnWithoutCards) {
    // Two draws in a row make a run, which goes straight to the results without cards. Closing the
    // window ends the skipping.
    manager->BeginDraws(2, 0);
    manager->BeginNextDraw();
    Draw({Gem(1, 1), Gem(1, 2)}, SummonType::Summon);
    EXPECT_FALSE(cards->Object().ActiveSelf());
    EXPECT_TRUE(window->_ResultCon->Object().ActiveSelf());
    window->Close();
    EXPECT_FALSE(manager->SkipsDrawShows()) << "the next draw has its cards again";
}

TEST_F(CardWindowTest, EachGradeHasItsEffects) {
    struct Case {
        bool IsGuardian;
        int Grade, Kind, Shown; // Shown: its place in the list; -1: there is none
    };
    // With kind 4 the place follows the grade: for a guardian grade 1 is place 0 and grade 5 place
    // 4, while a gem starts at 8 and reaches 12, the last place, at grade 6.
    constexpr Case cases[]{{false, 2, 0, -1}, {false, 3, 0, 0},  {false, 5, 1, 1},  {false, 3, 2, 2}, {false, 5, 3, 7},
                           {false, 1, 4, 8},  {false, 6, 4, 12}, {false, 5, 5, -1}, {true, 5, 0, -1}, {true, 4, 1, 5},
                           {true, 3, 3, 7},   {true, 1, 4, 0},   {true, 5, 4, 4}};
    Draw({Gem(1, 1)}, SummonType::Redraw);
    ListItem_Gacha& card = *cards->RedrawBox[0];
    // Both lists get thirteen plain objects, so places 0 to 12 exist whatever the template has.
    for (auto* effects : {&card.Effect_Orign, &card.Effect_Egg}) {
        effects->Clear();
        for (int i = 0; i < 13; ++i) effects->Add(SceneObject::Create("Effect", &card.Object()));
    }
    for (const Case& each : cases) {
        card.Show(each.IsGuardian ? GachaType::SUHO : GachaType::GEM, 0);
        card.SetGradeBg(each.Grade);
        card.SetEffect(each.Kind);
        const auto& effects = each.IsGuardian ? card.Effect_Egg : card.Effect_Orign;
        // All places are looked at, since the same card goes through every case and the effect of
        // the case before must be switched off.
        for (int i = 0; i < effects.Count(); ++i)
            EXPECT_EQ(effects[i]->ActiveSelf(), i == each.Shown)
                << each.IsGuardian << " grade " << each.Grade << " kind " << each.Kind << " place " << i;
    }
}
