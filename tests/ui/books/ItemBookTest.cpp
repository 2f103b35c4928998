// The item book: entries, their registration, the search and the groups.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/News.h"
#include "game/rules/Registrable.h"
#include "protocol/Collections.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/books/TextData_ItemDogam.h"
#include "ui/books/ListItem_ItemType.h"
#include "ui/books/ListItem_ItemTypeInfo.h"
#include "ui/books/UICon_ItemBook.h"
#include "ui/framework/InfinitScroll.h"

namespace {
// Open must run before Cards or any other use of the book. What lies in the bag by then decides
// which card comes first.
class ItemBookTest : public ItemsFixture {
protected:
    // Keeps only those entries of the book that beginners need, as later gear has entries, too.
    void SetUp() override {
        ItemsFixture::SetUp();
        // A copy is walked because the loop removes entries from the book. Those for items from
        // level 9 on go.
        const auto whole = Book().dic_ItemDogam;
        for (const auto& [index, entry] : whole)
            if (Row(entry->iItemIndex).iItem_UseLimitLevel >= 9) Book().dic_ItemDogam.Remove(index);
    }
    // The entry that asks for that item.
    static int EntryOf(int item) {
        // The first match wins, and 0 means that no entry asks for the item.
        for (const auto& [index, entry] : Book().dic_ItemDogam)
            if (entry->iItemIndex == item) return index;
        return 0;
    }
    static TextData_ItemDogam& Book() { return TextDataHolder::GetTextData_ItemDogam(); }
    // An empty list arrives first, so the book opens with nothing registered. This method hides
    // the template of the same name in the base, which is why the call below is qualified.
    void Open() {
        Arrives(SP_Dogam_List());
        book = WindowFixture::Open<UICon_ItemBook>(enum_UICon::UICon_New_ItemBook);
        ASSERT_TRUE(book);
    }
    // The items of the cards in their order, each after a "|". Items that aren't registered stand in brackets.
    std::string Cards() {
        std::string cards;
        for (const Ref<ListItem>& row : book->InfinitScroll->list_ListItem)
            if (const auto card = row.As<ListItem_ItemType>(); card->Object().ActiveSelf()) {
                // The key of a card is the index of its entry, which leads to the item's number
                // and from there to its name.
                const std::string& item = Row(Book().dic_ItemDogam[card->DataKey]->iItemIndex).strItem_Name;
                cards += card->bOpenCheck ? "|" + item : "|(" + item + ")";
            }
        return cards;
    }

    Ref<UICon_ItemBook> book;
};
} // namespace

TEST_F(ItemBookTest, AnEntryIsRegisteredWithAnItemOfTheBag) {
    const auto sword = Own(WoodenSword);
    Open();
    EXPECT_EQ(Cards(),
              "|(소나무 목검)|(푸른 서슬 장검)|(무쇠 환도)"); // first what can be registered, then the best items
    EXPECT_TRUE(IsShown(book->Badge_Weapon) && !IsShown(book->Badge_Armor));
    EXPECT_EQ(book->MainTab[0]->Text_ItemType_Progress->GetText(), "0.00%");

    book->InfinitScroll->list_ListItem[0].As<ListItem_ItemType>()->ClickItem();
    const auto panel = book->listItem_ItemTypeInfo;
    EXPECT_EQ(panel->Text_ItemName->GetText(), Row(WoodenSword).strItem_Name);
    Sent().Clear();
    // Passes the chosen item as if the player had confirmed it. An item without enhancement is
    // requested at once, with no further question.
    panel->ConfirmRecive(true, sword);
    const auto request = Sent<CP_DogamRegist>();
    EXPECT_EQ(request.iType, BookEntry::One);
    EXPECT_EQ(request.iDogamID, EntryOf(WoodenSword));
    EXPECT_EQ(request.ui64ItemUnique, sword->unique);

    // The request alone changes nothing in the book; the entry counts as registered when this
    // answer arrives.
    SP_DogamRegist answer;
    answer.iDogamID = request.iDogamID;
    Arrives(answer);
    App::RunFrames(2);
    // The registered entry loses its brackets and moves behind those still missing.
    EXPECT_EQ(Cards(), "|(푸른 서슬 장검)|(무쇠 환도)|소나무 목검");
    // One of three weapons is registered: 1 / 3 = 33.33%.
    EXPECT_EQ(book->MainTab[0]->Text_ItemType_Progress->GetText(), "33.33%");
    EXPECT_NE(book->_Text_Stat->GetText().find("근거리공격력"), std::string::npos);
    // An entry can't be registered twice, so its button stops taking touches.
    EXPECT_FALSE(panel->Button_DogamRegist->GetComponent<Image>()->TakesTouches);

    // An answer that arrives while another page is open must not bring the cards back.
    book->ClickInnerCon(UICon_ItemBook::Equipment);
    Arrives(answer); // the answer comes late
    EXPECT_FALSE(IsShown(book->InfinitScroll)) << "over the collections";
}

TEST_F(ItemBookTest, TheShownEntryFollowsTheBag) {
    Open();
    book->InfinitScroll->list_ListItem[0].As<ListItem_ItemType>()->ClickItem();
    const ListItem_ItemTypeInfo& panel = *book->listItem_ItemTypeInfo;
    const Ref<Image> button = panel.Button_DogamRegist->GetComponent<Image>();
    EXPECT_FALSE(button->TakesTouches);
    // The item is read from the entry that the panel shows, so the test doesn't depend on which
    // card comes first. The news has to reach the open panel without another click on the card.
    Own(Book().dic_ItemDogam[panel.IDogamIdx()]->iItemIndex);
    News::Tell(Refresh::Items);
    EXPECT_TRUE(button->TakesTouches);
}

TEST_F(ItemBookTest, AnEnhancedItemIsAskedForTwice) {
    const auto sword = Own(Sword, 3);
    Open();
    book->InfinitScroll->list_ListItem[0].As<ListItem_ItemType>()->ClickItem();
    Sent().Clear();
    // The sword is enhanced by three steps, so this first yes only opens a second question. The
    // request must wait for Agree.
    book->listItem_ItemTypeInfo->ConfirmRecive(true, sword);
    App::RunFrames(Arrived);
    EXPECT_TRUE(Sent().Empty());
    Agree();
    EXPECT_EQ(Sent<CP_DogamRegist>().iDogamID, EntryOf(Sword));
}

TEST_F(ItemBookTest, WhatIsEnhancedOrBoundIsNotRegisteredWithAllOthers) {
    Own(Sword, 3);
    const auto sword = Own(WoodenSword);
    sword->boundType = true;
    Open();
    // Neither sword counts: one is enhanced, the other is bound.
    EXPECT_EQ(Registrable::CountTogether(), 0);
    sword->boundType = false;
    // The field was changed directly, so the count is only right after this update. The enhanced
    // sword still stays out.
    Registrable::Update();
    EXPECT_EQ(Registrable::CountTogether(), 1);
}

TEST_F(ItemBookTest, ASearchWaitsForThePlayerToPause) {
    Open();
    book->InputField_ItemDogamSearch->SetText("무");
    // The second text starts the wait anew. After 0.05 + 0.06 = 0.11 since the first text the list
    // is unchanged, as only 0.06 passed since the second. Another 0.06 makes 0.12, which is
    // enough.
    App::RunFrame(0.05);
    book->InputField_ItemDogamSearch->SetText("무쇠");
    App::RunFrame(0.06);
    EXPECT_EQ(Cards(), "|(푸른 서슬 장검)|(무쇠 환도)|(소나무 목검)");
    App::RunFrame(0.06);
    App::RunFrame(0);
    EXPECT_EQ(Cards(), "|(무쇠 환도)");
    // Clearing the search brings all cards back, after the same kind of wait.
    book->Button_ItemDogamRefresh->Click();
    App::RunFrame(0.11);
    App::RunFrame(0);
    EXPECT_EQ(Cards(), "|(푸른 서슬 장검)|(무쇠 환도)|(소나무 목검)");
}

TEST_F(ItemBookTest, GroupsOpenAndClose) {
    constexpr int Armour = 1, Swords = 0, Caps = 7; // a group, and a tab in each of two groups
    Open();
    // Opening a group also chooses a tab in it and hides the tabs of the group that was open
    // before.
    book->ClickSearchTab(Armour);
    EXPECT_EQ(book->iMainTab, ToInt(ItemDetailType::CAP));
    EXPECT_FALSE(IsShown(book->MainTab[Swords]));
    EXPECT_TRUE(IsShown(book->MainTab[Caps]));
    // A second click on the open group closes it, which leaves no tab and no cards, only the hint.
    book->ClickSearchTab(Armour);
    EXPECT_FALSE(IsShown(book->MainTab[Caps]) || IsShown(book->InfinitScroll));
    EXPECT_TRUE(IsShown(book->Text_ChooseType)) << "an empty place without a word";
    book->Reflesh(); // news of the bag don't open the group again
    EXPECT_FALSE(IsShown(book->InfinitScroll));

    // The book keeps which tab it had before the player went to the market: here that of rings.
    constexpr int CopperRing = 1211;
    // This notes the tab by the item's row, and OpenWhereLeft then goes there, so the order
    // matters. The cards show the whole tab, not just the ring that was named.
    book->ComeBackToEntry(Row(CopperRing));
    book->OpenWhereLeft();
    App::RunFrames(Arrived);
    EXPECT_EQ(Cards(), "|(옥 반지)|(구리 반지)");
}
