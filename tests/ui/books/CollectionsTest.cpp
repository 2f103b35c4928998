// The collections of the item book: sets that take things from the bag and give lasting stats for them.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "protocol/Collections.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "ui/books/ListItem_Book_Item.h"
#include "ui/books/UICon_Book_Item.h"
#include "ui/books/UICon_ConfirmWin_CollectionList.h"
#include "ui/books/UICon_ItemBook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/hud/BaseScreenUI.h"

namespace {
constexpr int LastOfBeginners = 21; // the last set that beginners can fill

// Runs on the loaded tables, cut down to the sets for beginners. Progress is written straight into
// the game's lists by Fill, without a request, so it has to happen before a page is opened that
// should show it.
class CollectionsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        ShowToasts();
        // The loop walks a copy, since it removes entries from the table itself.
        const auto whole = Sets(); // the tests only use sets for beginners
        for (const auto& [index, set] : whole)
            if (index > LastOfBeginners) Sets().Remove(index);
    }
    static auto Sets() -> decltype(TextData_SuJibInfo::m_dicTextData_SuJibInfo)& {
        return TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo;
    }
    // An unknown name throws, so a set that was renamed in the content stops the test with its
    // name in the message.
    static _TextData_SuJibInfo& Set(const std::string& name) {
        for (const auto& [index, set] : TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo)
            if (set->strSuJib_Name == name) return *set;
        throw std::invalid_argument("There is no set " + name);
    }
    // Fills the first places of a set.
    static void Fill(const std::string& name, int count) {
        // The count must not exceed the number of places. Filling the last place also marks the
        // set itself as attained: 4 does so for a set of four places, while 2 would only add two
        // places.
        const List<int>& places = Set(name).List_SuJibItem;
        for (int i = 0; i < count; ++i) Game().listSuJibAttain_Item.Add(places[i]);
        if (count == places.Count()) Game().listSuJibAttain.Add(Set(name).iSuJib_Index);
    }
    // Requests that were sent while the book opened are dropped at the end, so what a test then
    // reads from Sent comes from its own actions.
    Ref<ItemSujib> OpenPage(int page) {
        const auto book = Open<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook);
        book->ClickInnerCon(page);
        App::RunFrames(2);
        Sent().Clear();
        return book->ItemSujib;
    }
    // Ends each name with "|", so one comparison checks both the order and that no set is missing
    // or added.
    static std::string Names(const List<int>& sets) {
        std::string names;
        for (int index : sets)
            names += TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo[index]->strSuJib_Name + "|";
        return names;
    }
};
} // namespace

TEST_F(CollectionsTest, WhatCanBeFilledComesFirst) {
    // One set is filled completely and two are only begun, so that the order below covers each of
    // these states.
    Fill("첫 나들이", 4);
    Fill("길 떠나는 무인", 2);
    Fill("도사의 벗", 1);
    const auto* place = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicTextData_SuJibInfo_Item.Get(
        Set("토시와 구슬").List_SuJibItem[0]);
    // Gives the player just what that place asks for: its first item, at the step that stands in
    // the same position of the other list.
    Own(place->List_iSuJibItem_ItemIndex[0], place->List_iSuJibItem_Var[0]);
    const auto page = OpenPage(UICon_ItemBook::Equipment);
    // The set with a place that can be filled now leads. The two begun sets follow, then the
    // untouched one, and the full one comes last.
    EXPECT_EQ(Names(page->list_BookID), "토시와 구슬|도사의 벗|길 떠나는 무인|칼과 활|첫 나들이|");
    // One full set of five is 1 / 5 = 20%. Places filled in the other sets add nothing.
    EXPECT_EQ(page->_Text_Progress[0]->GetText(), "20.00%");
    EXPECT_NE(page->_Text_Stat->GetText().find("최대 체력 + 50"), std::string::npos);

    page->ClickListType(ToInt(ItemBookListType::Achieved));
    EXPECT_EQ(Names(page->list_BookID), "첫 나들이|");
    // The chosen list type stays in force during the search. Neither of the sets found has the
    // word in its name, so the search has to look further than names.
    page->ClickListType(ToInt(ItemBookListType::NotAchieved));
    page->InputField_ItemSujibSearch->SetText("대나무");
    App::RunFrame(0.11); // the window searches once the player pauses
    App::RunFrame(0);
    EXPECT_EQ(Names(page->list_BookID), "길 떠나는 무인|칼과 활|");
}

TEST_F(CollectionsTest, TheFilterKeepsWhatGivesOneOfTheStats) {
    constexpr int Mana = ToInt(Item_Option::ITO_ADD_MP), Items = -1; // Items: finds sets that give items
    const auto page = OpenPage(UICon_ItemBook::Equipment);
    // Collects every stat that some set gives, once each, as the choices that the filter offers.
    std::set<int> offered{Items};
    for (const auto& [index, set] : Sets())
        if (set->iSujib_RewardType == set->GivesStats)
            for (const auto& [stat, value] : set->dicSuJib_Reward) offered.insert(stat);
    // Each call hands over the complete list with a single entry checked, so the choice of the
    // previous call doesn't linger.
    const auto filter = [&](int stat) {
        StatDatas entries;
        for (int other : offered)
            entries.Add(std::make_shared<StatData>(
                StatData{other, "", other == stat ? FilterType::Check : FilterType::NotCheck}));
        EXPECT_TRUE(page->OnStatSet(entries));
        return Names(page->list_BookID);
    };
    EXPECT_EQ(filter(Mana), "도사의 벗|");
    EXPECT_EQ(filter(Items), "토시와 구슬|");
}

// For things that lie in stacks the count in the whole bag decides, and the player needn't choose an item.
TEST_F(CollectionsTest, AStackFillsItsPlace) {
    OwnSome(UpgradeStone, 3);
    const auto stack = OwnSome(UpgradeStone, 4);
    // Position 1 is the second place of the set, and the slot of the row is taken with the same
    // position below.
    const int place = Set("대장간 심부름").List_SuJibItem[1];
    const auto page = OpenPage(UICon_ItemBook::Materials);
    page->ClickSubTab(1); // where that set is
    App::RunFrames(2);
    const auto row = page->InfinitScroll->list_ListItem[0].As<ListItem_Book_Item>();
    const auto slot = row->ListItem_Book_EachItem[1];
    EXPECT_TRUE(IsShown(row->_Button_AllRegist) && IsShown(slot->_obj_Badge));
    EXPECT_FALSE(IsShown(row->ListItem_Book_EachItem[2]));
    // The tap leads straight to the question, without a choice of items. The test then gives the
    // answer through ConfirmRecive instead of pressing a button, and names the stack itself.
    ASSERT_TRUE(Tap(&slot->Object()));
    App::RunFrames(Arrived);
    const auto question = manager->Find<UICon>(enum_UICon::UICon_Confirm_Win_Exchange);
    ASSERT_TRUE(question && IsShown(question));
    slot->ConfirmRecive(true, stack, slot->DataKey);
    const auto request = Sent<CP_SuJibRegist>();
    EXPECT_EQ(request.iSuJibID, place);
    EXPECT_EQ(request.iSujibUnique, static_cast<int64_t>(stack->unique));
    // Its answer couldn't be told from that to the first request.
    Game().networkMain->SuJibRegist(0, place + 1, stack->unique);
    // Nothing goes out for the next place while the first request is unanswered.
    EXPECT_TRUE(Sent().Empty());

    SP_SuJibRegist answer;
    answer.iSuJibItemIndex[0] = place;
    // The stacks in the bag stay as they were, so the test empties the list of places that can be
    // filled by hand. This comes before the answer, after which the row must no longer offer to
    // register everything.
    Game().listSuJibRegisterable_Item.Clear();
    Arrives(answer);
    EXPECT_TRUE(IsShown(slot->Image_Complete));
    EXPECT_FALSE(IsShown(row->_Button_AllRegist));
    EXPECT_TRUE(HasToast("UI.ITEMBOOK.Sujib.MSG.2"));
}

TEST_F(CollectionsTest, StatsEndWithTheirSet) {
    _TextData_SuJibInfo set;
    constexpr int Noon = 1'000'000;
    const DateTime noon = GameMain::GetDateTime_ByLocal(Noon);
    // An end of 0 means no end. The exact moment of the end still counts, one unit later doesn't.
    // A reward end other than 0 takes the place of the set's end: 5 with Noon counts, although the
    // set is long over, and Noon with Noon - 1 doesn't. Sets that give items don't count even
    // without an end.
    struct {
        int Reward, End, RewardEnd;
        bool Counts;
    } const cases[]{{TableReward::Stat, 0, 0, true},
                    {TableReward::Stat, Noon, 0, true},
                    {TableReward::Stat, Noon - 1, 0, false},
                    {TableReward::Stat, 5, Noon, true},
                    {TableReward::Stat, Noon, Noon - 1, false},
                    {TableReward::Item, 0, 0, false}};
    for (const auto& one : cases) {
        set.iSujib_RewardType = one.Reward;
        set.iSujibEndTime = one.End;
        set.iSujibRewardEndTime = one.RewardEnd;
        EXPECT_EQ(ItemSujib::CheckValidStat(set, noon), one.Counts) << one.Reward << " " << one.End;
    }
}

TEST_F(CollectionsTest, AnItemTellsItsSets) {
    const auto sword = Own(WoodenSword);
    manager->ConfirmWin_CollectionList(sword);
    App::RunFrames(Arrived);
    const auto window = manager->Find<UICon_ConfirmWin_CollectionList>(enum_UICon::UICon_ConfirmWin_CollectionList);
    ASSERT_TRUE(window);
    std::string names;
    // The scroll can hold rows that aren't in use, so only active ones are read. Their DataKey is
    // the index of the set.
    for (const Ref<ListItem>& row : window->infinitScroll->list_ListItem)
        if (row->Object().ActiveSelf()) names += Names({row->DataKey});
    EXPECT_EQ(names, "칼과 활|길 떠나는 무인|");
    // The lock is set while the window is open, so it must be checked at the tap. The refusal
    // leaves the window usable, and the same button works after unlocking.
    sword->itemLock = ItemLock::Lock;
    ASSERT_TRUE(Tap(&window->_Btn_Sujib->Object()));
    EXPECT_TRUE(HasToast("UI.PC.ERROR.MSG.8"));
    EXPECT_FALSE(manager->IsUIConActive(enum_UICon::UICon_New_ItemBook));
    sword->itemLock = ItemLock::UnLock;
    ASSERT_TRUE(Tap(&window->_Btn_Sujib->Object()));
    App::RunFrames(Arrived);
    ASSERT_TRUE(manager->IsUIConActive(enum_UICon::UICon_New_ItemBook));
    const auto book = manager->Find<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook);
    // The class of a set counts from one, the tabs from zero.
    EXPECT_EQ(book->ItemSujib->ItemBookClass, Set("칼과 활").iSuJib_Class - 1) << "the tab of the set";
}

// The list lies over a page of the book. Both show what was registered on the page.
TEST_F(CollectionsTest, TheListOfATabFollowsWhatIsRegistered) {
    BringMainScreen();
    const auto stack = OwnSome(UpgradeStone, 7);
    const _TextData_SuJibInfo& set = Set("대장간 심부름");
    const auto page = OpenPage(UICon_ItemBook::Materials);
    page->ClickWholeList();
    App::RunFrames(Arrived);
    const auto list = manager->Find<UICon_Book_Item>(enum_UICon::UICon_Book_Item);
    ASSERT_TRUE(list);
    // Looks the row up by its set at every call, because registering can change the order of the
    // sets. The result is null if no visible row shows the set.
    const auto find = [&] {
        const auto* row = list->InfinitScroll->list_ListItem.Find(
            [&](const Ref<ListItem>& one) { return IsShown(one) && one->DataKey == set.iSuJib_Index; });
        return row ? row->As<ListItem_Book_Item>() : nullptr;
    };
    ASSERT_TRUE(find());
    const auto slot = find()->ListItem_Book_EachItem[1];
    EXPECT_TRUE(IsShown(slot->_obj_Badge));
    // Confirms directly, without the tap and the question that AStackFillsItsPlace goes through.
    slot->ConfirmRecive(true, stack, slot->DataKey);
    SP_SuJibRegist answer;
    answer.iSuJibItemIndex[0] = set.List_SuJibItem[1];
    Arrives(answer);
    EXPECT_TRUE(HasToast("UI.ITEMBOOK.Sujib.MSG.2"));
    // The row is searched again here instead of using the slot from before the answer.
    EXPECT_TRUE(IsShown(find()->ListItem_Book_EachItem[1]->Image_Complete));
    EXPECT_TRUE(manager->IsUIConActive(enum_UICon::UICon_New_ItemBook));
}

TEST_F(CollectionsTest, ThePlainListHasTabsAndFilters) {
    // Two places complete this set, which is why it appears among the achieved ones below.
    Fill("가을걷이", 2);
    const auto window = Open<UICon_Book_Item>(enum_UICon::UICon_Book_Item);
    ASSERT_TRUE(window);
    // Ten sets are listed before a tab is chosen. The tab leaves five of them, which the list type
    // splits into one achieved and four others.
    EXPECT_EQ(window->list_BookID.Count(), 10);
    window->ClickMainTab(ToInt(ItemBookListTab::Etc));
    window->ClickListType(ToInt(ItemBookListType::Achieved));
    EXPECT_EQ(Names(window->list_BookID), "가을걷이|");
    window->ClickListType(ToInt(ItemBookListType::NotAchieved));
    EXPECT_EQ(window->list_BookID.Count(), 4);
}
