// What the player can do from the details of an item: compare it, throw it away, take it apart, or use several.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Text.h"
#include "protocol/Items.h"
#include "protocol/ScrapYield.h"
#include "tables/items/TextData_ItemSources.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/dialogs/RewardThings.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/inventory/UICon_Confirm_ItemQtx_Use.h"
#include "ui/inventory/UICon_Confirm_Result.h"
#include "ui/inventory/UICon_Confirm_ScrapAttainItem.h"
#include "ui/inventory/UICon_Confirm_Win_Exchange.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/items/detail/ItemDetailCon_Button.h"
#include "ui/items/detail/ItemDetailCon_ItemInfoCon.h"

namespace {
using Kind = enum_UICon;
using Item = std::shared_ptr<ItemLiveData_New>;
using OpenType = enum_UICon_Item_DetailOpenType;
using enum enum_DetailButton;

// Drives the details as a player would: open an item, press a button, then answer the dialogs that
// follow. The helpers look each window up through the manager, so they always speak to the one
// registered there.
class ItemDetailTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        // With a limit of 1000, the share of the bag in percent is the weight divided by ten,
        // which the dialog test relies on.
        Game().inventoryLimitWeight = 1000;
        manager->BaseScreenUI_ = SceneObject::Create("Screen")->AddComponent<BaseScreenUI>();
    }
    // Goes through the manager and then lets four frames pass, so that the window has settled
    // before a test looks at it. A null item is allowed and leaves the window closed.
    Ref<UICon_Item_Detail> Open(const Item& item, OpenType type = OpenType::Inventory) {
        manager->UIOpen_DetailItem(item, type);
        App::RunFrames(4);
        return manager->Find<UICon_Item_Detail>(Kind::UICon_Item_Detail);
    }
    // Clicks the real button of the details instead of calling its action, so whatever the button
    // checks before acting is tested too. The frames give a dialog time to open.
    void Press(enum_DetailButton button) {
        manager->Find<UICon_Item_Detail>(Kind::UICon_Item_Detail)
            ->_ItemDetailCon_Base()
            ->_itemDetailCon_Button->Find(button)
            ->_button->Click();
        App::RunFrames(4);
    }
    // The assertion ends only this helper and not the test that called it. No frames pass here, so
    // a message sent by the answer can be read at once.
    void Answer(bool yes) {
        ASSERT_TRUE(manager->IsUIConActive(Kind::UICon_Confirm_Win_Exchange));
        manager->Find<UICon_Confirm_Win_Exchange>(Kind::UICon_Confirm_Win_Exchange)->Click(yes);
    }
    // Returns null unless the quantity dialog is open. The tests use it both to ask whether the
    // dialog is there and to reach it.
    Ref<UICon_Confirm_ItemQtx> HowMany() {
        return manager->IsUIConActive(Kind::UICon_Confirm_ItemQtx)
                   ? manager->Find<UICon_Confirm_ItemQtx>(Kind::UICon_Confirm_ItemQtx)
                   : nullptr;
    }
};
} // namespace

TEST_F(ItemDetailTest, TheWindowFollowsItsItems) {
    const Item worn = Own(Sword), other = Own(BetterSword), potion = OwnSome(Potion, 5);
    // The sword is worn in the place its row names, because the comparison looks for a worn item
    // of the same place.
    Wear(worn, static_cast<ItemEquipPos_New>(Row(Sword).iItem_EquipLoc));
    const Ref<UICon_Item_Detail> window = Open(other);
    ASSERT_TRUE(window && window->Object().ActiveInHierarchy());
    // The window holds two panels. The second one stays hidden until a comparison puts the worn
    // item into it.
    const Ref<ItemDetailCon_Base> second = window->Lst_itemDetailCon_Base[1];
    EXPECT_FALSE(second->Object().ActiveSelf());
    Press(Compare);
    EXPECT_TRUE(second->Object().ActiveSelf());
    EXPECT_EQ(second->itemIcon->LiveData, worn);

    Open(potion); // another item ends the comparison
    EXPECT_FALSE(second->Object().ActiveSelf());
    const Ref<ItemDetailCon_Base> first = window->Lst_itemDetailCon_Base[0];
    // A tap on the icon inside the details must not open them again in another way, since the way
    // they were opened decides which buttons they have.
    ASSERT_TRUE(Tap(&first->itemIcon->Object()));
    App::RunFrames(4);
    EXPECT_EQ(first->_enum_LastCallUi, OpenType::Inventory) << "the details have lost their buttons";
    // The window now shows the potion, so a request that names the other sword has to leave it
    // open. The next call names the potion and closes it.
    window->Close_If_ThisUnique(other->unique);
    EXPECT_TRUE(window->Object().ActiveSelf());
    window->UpdateItemForDelete(potion->unique);
    EXPECT_FALSE(window->Object().ActiveSelf());

    Open(nullptr);
    EXPECT_FALSE(window->Object().ActiveSelf());
}

// The amount sent is the smaller of what was confirmed and what is left when the player finally
// says yes. Both directions are tried: a stack that shrinks and one that grows.
TEST_F(ItemDetailTest, NoMoreIsThrownAwayThanWasConfirmed) {
    const Item potions = OwnSome(Potion, 20);
    Open(potions);
    Press(DetailButton_DeleteItem);
    ASSERT_TRUE(HowMany());
    // The dialog begins with the whole stack of 20, and eight steps down leave 12. After a no,
    // even that number must not be sent.
    EXPECT_EQ(HowMany()->Text_CurValue->GetText(), "20");
    HowMany()->ClickPlus(-8);
    HowMany()->ClickConfirm();
    App::RunFrames(4);
    EXPECT_FALSE(HowMany());
    Answer(false);
    EXPECT_TRUE(Sent().Empty());

    // The stack gets smaller while the question is open.
    Press(DetailButton_DeleteItem);
    // The dialog opened with 20. The stack falls to 15 before the number is confirmed and to 9
    // before the yes, so 9 is sent. The count has to be compared with the stack again at the last
    // answer, not just when the number is confirmed.
    potions->qtx = 15;
    HowMany()->ClickConfirm();
    App::RunFrames(4);
    potions->qtx = 9;
    Answer(true);
    auto sent = Sent<CP_Item_Del>();
    EXPECT_EQ(sent.u64ItemUnique, potions->unique);
    EXPECT_EQ(sent.i32Item_Count, 9);

    // The stack gets larger while the player is asked about its last piece.
    Row(Hide)._iCanScraps = 1;
    const Item hide = Own(Hide);
    Open(hide);
    Press(DetailButton_ScrapingItem);
    // A single piece leaves nothing to count, so the quantity dialog is skipped and the yes or no
    // question comes at once.
    EXPECT_FALSE(HowMany());
    // The player agreed to lose one piece. Although seven are there when he answers, the message
    // still says one.
    hide->qtx = 7;
    Answer(true);
    EXPECT_EQ(Sent<CP_Item_Scrap_Bundle>().i32ItemCount[0], 1);
}

// Each possible outcome gets its own line with name, amount and chance. The same item can
// therefore stand in the list twice, once as certain and once as possible.
TEST_F(ItemDetailTest, WhatCanComeOutIsToldWithItsChance) {
    // Joins all labels of a line, with a bar after each, so that one comparison covers the whole
    // line. A hidden line gives an empty string, even if its labels still hold old texts.
    auto textsOf = [](const SceneObject& line) {
        std::string texts;
        for (const Ref<Text>& label : line.GetComponentsInChildren<Text>(true)) texts += label->GetText() + "|";
        return line.ActiveSelf() ? texts : "";
    };
    using Scrap = _TextData_ItemDisassembleInfo;
    Scrap& equipment = *NewRow<Scrap>();
    Scrap& book = *NewRow<Scrap>();
    // The first number of a pair is the amount and the second the chance in millionths: 2,500 of
    // 1,000,000 is 0.2500%.
    equipment.ResultDic.Add(Hide, {{1, ScrapYield::Surely}, {2, 2'500}});
    equipment.ResultDic.Add(4'000'000, {{1, ScrapYield::Surely}}); // there is no item with this number
    book.ResultDic.Add(ScrapYield::Training, {{300, ScrapYield::Surely}});
    TextData_ItemDisassembleInfo& table = TextDataHolder::GetTextData_ItemDisassembleInfo();
    // The yields are looked up by the rank of an item and not by its number, so each row is
    // entered under the rank of the item that the test asks about.
    table.dic_DogamDisAssembleInfo_Equip.Set(Row(Sword).iItem_ItemRank, &equipment);
    table.dic_DogamDisAssembleInfo_SkillBook.Set(Row(Potion).iItem_ItemRank, &book);
    // The name must then appear plain, without a colour tag around it.
    Row(Hide).iItem_ItemRank = 7; // this rank has no colour
    manager->Confirm_ScrapAttainItem(Row(Sword));
    App::RunFrames(4);
    const auto yield = manager->Find<UICon_Confirm_ScrapAttainItem>(enum_UICon::UICon_Confirm_ScrapAttainItem);
    ASSERT_TRUE(yield);
    // Three outcomes were entered, but the one with the unknown item is dropped, which leaves the
    // two lines for the hide.
    EXPECT_EQ(yield->obstainList.Count(), 2);
    EXPECT_EQ(textsOf(*yield->obstainList[0]), Row(Hide).strItem_Name + " (확정)|1개|100.0000%|");
    EXPECT_EQ(textsOf(*yield->obstainList[1]), Row(Hide).strItem_Name + " (확률)|2개|0.2500%|");
    // The open window is filled a second time. The new yield has one line, so the second line of
    // the sword must be hidden and not keep its text.
    yield->Open(Row(Potion)); // the table treats this potion as a book
    // Training experience is no item. Its line has a name of its own and a bare number without the
    // counting word.
    EXPECT_EQ(textsOf(*yield->obstainList[0]), "수련 경험치|300|100.0000%|");
    EXPECT_EQ(textsOf(*yield->obstainList[1]), "");
}

// Currencies stand first, and unknown items are left out.
TEST_F(ItemDetailTest, AResultListsWhatCameAndLeadsToIt) {
    constexpr int InNoTable = 4'000'000;
    RewardThings things;
    // Number 0 stands for no item and is left out, as is the number that is in no table.
    things.Add(0, 1);
    things.Add(Hide, 3);
    things.Add(InNoTable, 1);
    manager->UIOpen_UICon_Confirm_Result(things, UsualWords, {{enum_CostType::Gold, 100}});
    App::RunFrames(4);
    const auto result = manager->Find<UICon_Confirm_Result>(Kind::UICon_Confirm_Result);
    ASSERT_TRUE(result);
    EXPECT_EQ(result->Text_Title->GetText(), "결과");
    // The gold and the hides remain. The gold takes cell 0, so the hides are found in cell 1.
    EXPECT_EQ(result->_infinitScroll->GetDataCnt(), 2);
    const auto item = result->_infinitScroll->list_ListItem[1].As<ListItem_Item_S>();
    EXPECT_EQ(item->itemIcon->UpOrCnt, 3);
    // A press on a result opens its details. The player may not own the item, so the details are
    // checked by table number, and they offer a way back to the list.
    item->ClickListItem();
    App::RunFrames(4);
    const auto details = manager->Find<UICon_Item_Detail>(Kind::UICon_Item_Detail);
    ASSERT_TRUE(details && details->Object().ActiveSelf());
    EXPECT_EQ(details->_ItemDetailCon_Base()->_Iindex(), Hide);
    EXPECT_TRUE(details->Button_Back->ActiveSelf());

    RewardThings sum;
    // AddUp joins equal things that can be stacked: 3 and 4 potions become one entry of 7.
    // Equipment isn't joined, so each sword keeps its own cell.
    for (const auto& [thing, count] : {std::pair(Potion, 3), {Sword, 1}, {Potion, 4}, {Sword, 1}})
        sum.AddUp(thing, count);
    // Bound potions are kept apart from the unbound ones, which makes the fourth entry.
    sum.AddUp(Potion, 2, true);
    manager->UIOpen_UICon_Confirm_Result(sum, "");
    App::RunFrames(4);
    EXPECT_EQ(result->_infinitScroll->GetDataCnt(), 4) << "the potions, two swords and the bound potions";
    const auto& cells = result->_infinitScroll->list_ListItem;
    EXPECT_EQ(cells[0].As<ListItem_Item_S>()->itemIcon->UpOrCnt, 7);
    // UpOrCnt holds the count of a stack but the step of equipment. An amount of 1 must not be
    // passed on for a sword, or the icon would read +1.
    EXPECT_EQ(cells[1].As<ListItem_Item_S>()->itemIcon->UpOrCnt, 0) << "one sword isn't a sword +1";
}

TEST_F(ItemDetailTest, WhatIsLockedOrWornStays) {
    const Item locked = OwnSome(Potion, 5), worn = Own(Sword);
    locked->itemLock = ItemLock::Lock;
    Wear(worn, static_cast<ItemEquipPos_New>(Row(Sword).iItem_EquipLoc));
    for (const Item& item : {locked, worn}) {
        Open(item);
        // Neither the quantity dialog nor the question may open. The potions are a stack and the
        // sword is single, so both ways into these dialogs are tried.
        for (const enum_DetailButton button : {DetailButton_DeleteItem, DetailButton_ScrapingItem}) {
            Press(button);
            EXPECT_FALSE(HowMany() || manager->IsUIConActive(Kind::UICon_Confirm_Win_Exchange));
        }
    }
}

TEST_F(ItemDetailTest, APotionBecomesTheOneForItsButton) {
    const Item potion = OwnSome(Potion, 5);
    Open(potion);
    // PressButton takes the unique number and the way of opening, so an action can be started that
    // has no visible button in the panel.
    UICon_Item_Detail::PressButton(potion->unique, OpenType::Inventory, RegistPotion); // the details don't show it
    // The message carries the table number of the potion and not the unique number of this stack.
    EXPECT_EQ(Sent<CP_Posion_Regist>().iItemIndex, Potion);
}

TEST_F(ItemDetailTest, TheDialogCountsInStepsAndWeighsTheBag) {
    // The number 250 is no multiple of 100, so the last large step has to stop at the end of the
    // stack.
    const Item hides = OwnSome(Hide, 250);
    Row(Hide).iItem_Weight = 2;
    constexpr int Cancelled = -2;
    int answered = -1;
    // The answer is noted as one number: -1 means that none came yet, -2 that the dialog was
    // cancelled, and anything from 0 upwards is the confirmed count.
    auto answer = [&](bool confirm, uint64_t, int count) { answered = confirm ? count : Cancelled; };
    manager->UIOpen(Kind::UICon_Confirm_ItemQtx);
    App::RunFrames(4);
    const Ref<UICon_Confirm_ItemQtx> dialog = HowMany();
    ASSERT_TRUE(dialog);
    // The dialog reports through the strategy object it is given. Here that object only calls the
    // lambda above, so no message is involved.
    dialog->Open(std::make_shared<StragyClass_SingleUse_FromInven>(answer, hides->unique), hides,
                 {.Title = "사용", .StartValue = 0, .MinValue = 0});
    dialog->ClickPlus_Fix(10);
    EXPECT_EQ(dialog->Text_CurValue->GetText(), "10");
    // The percentage is that of the bag after the use: 240 hides of weight 2 make 480 of the
    // allowed 1000.
    EXPECT_NE(dialog->Text_Weight->GetText().find("48%"), std::string::npos) << "240 are left";
    // Each press goes on to the next full ten or hundred.
    for (const auto& [step, count] : {std::pair{10, "20"}, {100, "100"}, {10, "110"}, {100, "200"}, {100, "250"}}) {
        // From 20 a step of 100 leads to 100 and not to 120, and from 110 to 200. The last step
        // would reach 300 but ends at the 250 that are there.
        dialog->ClickPlus_Fix(step);
        EXPECT_EQ(dialog->Text_CurValue->GetText(), count);
    }
    dialog->ClickConfirm();
    EXPECT_EQ(answered, 250);

    // The item disappears while its dialog is open. The next press notices this, reports a
    // cancellation and closes the dialog instead of offering a count for nothing.
    Game().inventoryItems_New.Remove(hides->unique);
    dialog->ClickMax();
    EXPECT_EQ(answered, Cancelled);
    EXPECT_FALSE(HowMany());
}

TEST_F(ItemDetailTest, SeveralAreUsedAtOnce) {
    const Item potions = OwnSome(Potion, 7);
    // Without a waiting time the second round isn't held up by the first.
    Row(Potion).iItem_ReuseTime = 0;
    for (int round = 0; round < 2; ++round) { // the dialog begins with 1 each time
        manager->Confirm_ItemUse_Qtx(potions);
        App::RunFrames(4);
        const auto dialog = manager->Find<UICon_Confirm_ItemQtx_Use>(Kind::UICon_Confirm_ItemQtx_Use);
        ASSERT_TRUE(dialog);
        EXPECT_EQ(dialog->Text_CurValue->GetText(), "1");
        dialog->ClickMax();
        EXPECT_EQ(dialog->Text_CurValue->GetText(), "7");
        // Four less than the full stack of 7 leaves 3, and one message carries this count. A value
        // left over from the first round would show as something other than 1 at the next opening.
        dialog->ClickPlus(-4);
        dialog->Request_ItemUse();
        EXPECT_EQ(Sent<CP_ItemUse>().ItemCount, 3);
        EXPECT_FALSE(dialog->Object().ActiveSelf());
    }
}
