// Gems: mounting them, joining them, and the sets that a full page gives.
#include "ui/items/ItemsFixture.h"

#include "GemNumbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "game/player/PowerParts.h"
#include "game/records/GrowthRecords.h"
#include "handlers/NetworkProcess.h"
#include "protocol/Growth.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/inventory/UICon_Confirm_Result.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/stones/Control_Gem_Equip.h"
#include "ui/stones/Control_Gem_Synthesis.h"
#include "ui/stones/UICon_ConfirmWin_GemAllSet.h"
#include "ui/stones/UICon_Confirm_AutoGemSynthesis.h"
#include "ui/stones/UICon_Gem.h"

namespace {
// Deliver plays the server: it sends the player's gems and then what is mounted. Open shows one of
// the main tabs and forgets the requests sent until then, and Press chooses by the place in the
// list. That place isn't the gem's number, because the list has its own order. Some tests do
// without the window, since the sets and the joining after a draw work from the delivered data.
class GemWindowTest : public ItemsFixture {
protected:
    // The place that such a gem has on a page.
    static int PlaceOf(int kind) { return kind / 100 - 1; }
    // The player has gems of these kinds, with the numbers 1, 2, … By these numbers, `mounted` names those on the first
    // page, and `locked` those that are locked.
    void Deliver(const std::vector<int>& kinds, const std::vector<int64_t>& mounted = {},
                 const std::set<int64_t>& locked = {}) {
        SP_GEM_LIST list;
        for (size_t i = 0; i < kinds.size(); ++i) {
            stGem& gem = list.stGemList[static_cast<int>(i)];
            // The numbers begin with 1, because zero stands for an empty place both on the pages
            // and in the requests.
            const auto number = static_cast<int64_t>(i + 1);
            gem._i64Unique = number;
            gem._i32Index = kinds[i];
            gem._i16Lock = locked.contains(number);
            // The second value differs from gem to gem: 10 for the first one, 11 for the next.
            gem._stMainOption = {6, static_cast<uint16_t>(10 + i)};
        }
        Arrives(list);
        SP_GEM_EQUIP pages;
        // `mounted` holds numbers that count from 1, so the kind is found one place earlier. A gem
        // of the kind 305 would go to place 305 / 100 - 1 = 2.
        for (int64_t gem : mounted) pages.stEquipList[0]._i64EquipUnique[PlaceOf(kinds[gem - 1])] = gem;
        // The pages name gems by their number, so the list has to come first. They are sent even
        // if nothing is mounted, which then empties the places.
        Arrives(pages);
    }
    using enum UICon_Gem::MainTab;
    void Open(UICon_Gem::MainTab page) {
        window = WindowFixture::Open<UICon_Gem>(enum_UICon::UICon_Gem);
        ASSERT_TRUE(window);
        window->OnMainTabClick(page);
        App::RunFrames(2);
        Sent().Clear();
    }
    void Press(int place) { window->ClickListItem(&window->infinitScroll->list_ListItem[place]->Object()); }

    Ref<UICon_Gem> window;
};
} // namespace

// Gem 1 is mounted in the place for the first colour. Choosing another gem of this colour must
// show both side by side, while a gem for a free place shows its own details.
TEST_F(GemWindowTest, ComparesWithTheGemInTheSamePlace) {
    Deliver({Gem(1, 1), Gem(1, 3), Gem(2, 1)}, {1});
    Open(Mounting);
    const auto page = window->Controls[Mounting].As<Control_Gem_Equip>();
    Press(0); // the best gem, whose place has a gem already
    EXPECT_TRUE(page->gemCompareCon->Object().ActiveSelf());
    EXPECT_FALSE(window->gemInfoCon->Object().ActiveSelf());
    Press(2); // a gem whose place is free
    EXPECT_FALSE(page->gemCompareCon->Object().ActiveSelf());
    EXPECT_TRUE(window->gemInfoCon->Object().ActiveSelf());
    Press(2); // a second press mounts it
    const auto request = Sent<CP_GEM_EQUIP>();
    // Type 1 mounts a gem, and 0 takes it off.
    EXPECT_EQ(request.i32Type, 1) << "not taken off";
    EXPECT_EQ(request.i32Slot, PlaceOf(Gem(2, 1)));
    EXPECT_EQ(request.i64GemUnique, 3);
}

// The best gem is mounted already. The button takes it off first and mounts it again in a second
// step, which has to wait for the server's answer and not for a fixed time.
TEST_F(GemWindowTest, BestGemIsMountedAgainHoweverLongTheAnswerTakes) {
    Deliver({Gem(1, 3), Gem(1, 1)}, {1});
    Open(Mounting);
    Requests::EndAll(RequestEnd::Answered); // the window has its gems
    window->Controls[Mounting].As<Control_Gem_Equip>()->OnClickAutoEquip();
    EXPECT_EQ(Sent<CP_GEM_EQUIP>().i32Type, 0) << "taken off";
    Pass(3);
    EXPECT_TRUE(Sent().Empty());
    // This answer has empty pages: the gem is off, so its place is free for the second request.
    Arrives(SP_GEM_EQUIP());
    Pass(1);
    EXPECT_EQ(Sent<CP_GEM_EQUIP>().i64GemUnique, 1);
}

// Four gems of one grade make a group. Of the six of grade 1, number 1 is mounted and number 6 is
// locked, which leaves exactly 2, 3, 4 and 5.
TEST_F(GemWindowTest, JoinsWholeGroupsOfOneGrade) {
    Deliver({Gem(1, 1), Gem(2, 1), Gem(3, 1), Gem(4, 1), Gem(5, 1), Gem(6, 1), Gem(1, 2), Gem(2, 2), Gem(3, 2)}, {1},
            {6});
    Open(Joining);
    const auto page = window->Controls[Joining].As<Control_Gem_Synthesis>();
    page->AutoAddSynthesis();
    ASSERT_EQ(page->LeftSynthesisPage(), 1) << "one is locked, one mounted, and three of grade 2 are too few";
    Game().money = 1'000'000;
    page->OnClickSynthesis();
    const auto request = Sent<CP_GEM_COMBINE>();
    // A set is compared because the order of the gems within the request doesn't matter.
    std::set<int64_t> gems(request.i64UniqueList.begin(), request.i64UniqueList.end());
    gems.erase(0); // unused places of the request
    EXPECT_EQ(gems, (std::set<int64_t>{2, 3, 4, 5}));
}

TEST_F(GemWindowTest, TheButtonForJoiningFollowsTheMoney) {
    Deliver({Gem(1, 1), Gem(2, 1), Gem(3, 1), Gem(4, 1)});
    Open(Joining);
    Game().money = 0;
    const auto page = window->Controls[Joining].As<Control_Gem_Synthesis>();
    page->AutoAddSynthesis();
    const Ref<Image> button = page->Button_SynthesisTry->GetComponent<Image>();
    // The name is copied while the player has no money, so that it can be compared after the
    // picture has changed.
    const std::string pale = button->SpriteName();
    Game().money = 1'000'000;
    // The group stays chosen. This news alone has to bring the button up to date.
    News::Tell(Refresh::Coins);
    EXPECT_NE(button->SpriteName(), pale);
}

// Seven of eight places give no set at all. With the eighth gem the set follows the weakest one:
// seven gems have grade 3 and one has grade 2, so it is 2.
TEST_F(GemWindowTest, FullPageGivesTheSetOfItsLowestGrade) {
    constexpr int Page = 0, Lowest = 2;
    const std::vector<int> oneOfEachColour{Gem(1, 3), Gem(2, 3), Gem(3, Lowest), Gem(4, 3),
                                           Gem(5, 3), Gem(6, 3), Gem(7, 3),      Gem(8, 3)};
    Deliver(oneOfEachColour, {1, 2, 3, 4, 5, 6, 7});
    EXPECT_EQ(UICon_Gem::GetEquipPageSet(Page), 0) << "a place is empty";
    EXPECT_EQ(UICon_Gem::GetEquipStatStr(false, true), "");
    Deliver(oneOfEachColour, {1, 2, 3, 4, 5, 6, 7, 8});
    EXPECT_EQ(UICon_Gem::GetEquipPageSet(Page), Lowest);
    EXPECT_NE(UICon_Gem::GetEquipStatStr(false, true), "");

    manager->ConfirmWin_GemAllSet(0);
    App::RunFrames(4);
    const auto sets = manager->Find<UICon_ConfirmWin_GemAllSet>(enum_UICon::UICon_ConfirmWin_GemAllSet);
    ASSERT_TRUE(sets);
    ASSERT_EQ(sets->GemAllSets.Count(), 6);
    // The sets are stored from grade 1 on, so grade 2 is at index 1. The name of a set that is in
    // force is white.
    const auto isLit = [&](int grade) { return sets->GemAllSets[grade - 1]->Text_SetName->GetColor() == Color::White; };
    EXPECT_TRUE(isLit(Lowest));
    EXPECT_FALSE(isLit(Lowest + 1));
}

TEST_F(GemWindowTest, JoinsDrawnGemsOnceThoughManyListsCome) {
    using ByItself = UICon_Confirm_AutoGemSynthesis;
    constexpr int LeastRank = 1;
    // Both switches are needed here: the one for the whole and the one for the rank to be joined.
    for (int choice : {ByItself::Master, LeastRank}) ByItself::SetActive(choice, true);
    // This only makes it ready. The joining starts when the next list of gems comes.
    ByItself::BeginAfterDraw();
    Deliver({Gem(1, 1), Gem(2, 1), Gem(3, 1), Gem(4, 1), Gem(5, 1)});
    // Another gem was drawn, so the list comes again.
    Deliver({Gem(1, 1), Gem(2, 1), Gem(3, 1), Gem(4, 1), Gem(5, 1), Gem(6, 1)});
    EXPECT_EQ(Sent<CP_GEM_COMBINE>().i32Type, CP_GEM_COMBINE::Automatic);
    // Reading the request above has taken it out, so nothing may be left now. The second list,
    // which came before any answer, must not have caused another request.
    EXPECT_TRUE(Sent().Empty());
    SP_GEM_COMBINE made;
    made.i32Type = CP_GEM_COMBINE::Automatic;
    made.i32CombineList[0] = Gem(1, 2);
    Arrives(made);
    // The gems 1 to 4 have become one of grade 2. Two of grade 1 are left, too few for a group,
    // and this is where the joining ends.
    Deliver({Gem(5, 1), Gem(6, 1), Gem(1, 2)});
    // Now there are four of grade 1 again, enough for a group. Still nothing may be sent, as no
    // new draw has made it ready.
    Deliver({Gem(5, 1), Gem(6, 1), Gem(1, 2), Gem(7, 1), Gem(8, 1)});
    EXPECT_TRUE(Sent().Empty()) << "it has ended, since nothing was left to join";
    ByItself::FlushResult();
    App::RunFrames(4);
    const auto result = manager->Find<UICon_Confirm_Result>(enum_UICon::UICon_Confirm_Result);
    ASSERT_TRUE(result);
    // One gem was made, so the result has one entry, although several lists have come.
    ASSERT_EQ(result->_infinitScroll->GetDataCnt(), 1);
    EXPECT_TRUE(Contains(result->Text_Note->GetText(), "4개") && Contains(result->Text_Note->GetText(), "1,000"));
    EXPECT_EQ(result->_infinitScroll->list_ListItem[0].As<ListItem_Item_S>()->itemIcon->SpriteName, "Icon_Gem_White_2");
}

// A dot goes away when the player leaves a tab on which its gem was listed. Gem 1 has the grade of
// the opened tab and loses its dot, while gem 3 has another grade and keeps it.
TEST_F(GemWindowTest, NewGemsKeepTheirDotsUntilTheyWereSeen) {
    Deliver({Gem(1, 1), Gem(1, 1), Gem(1, 2)});
    Game().GemBadgeSet = {1, 3};
    Open(Mounting);
    window->OnSubTabClick(GemFilter::GradeTab(*Game().dic_gemData[1]->textData));
    window->OnMainTabClick(Joining);
    EXPECT_EQ(Game().GemBadgeSet, std::set<int64_t>{3});
    Game().GemBadgeSet = {2, 3}; // as when the player has joined gems on that tab
    // Gem 2 is of the grade that was shown last on the mounting page, but it got its dot
    // afterwards. Coming back must not count as having seen it.
    window->OnMainTabClick(Mounting);
    EXPECT_EQ(Game().GemBadgeSet, (std::set<int64_t>{2, 3}));
}

TEST_F(GemWindowTest, ShowsThePowerThatTheServerTells) {
    Open(Mounting);
    SP_USER_CONTENTS_POWER power;
    power.i32ContentsPower[PowerOf::Gems] = 1234;
    // The window is open already, so the message itself has to change the text.
    Game().networkProcess->ReceiveContentsPower(power);
    EXPECT_EQ(window->Text_ContentPower->GetText(), "1,234");
}
