// Small dialogs about what the player owns: more room, boxes to choose from, and what is taken apart by itself.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "game/Settings.h"
#include "game/records/Hunting.h"
#include "game/texts/Words.h"
#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "protocol/enums/ItemKinds.h"
#include "ui/inventory/UICon_Confirm_AutoDecomposition.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/inventory/UICon_SlotAdd.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/UICon_ConfirmWin_SelectItemBox.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/OlderItems.h"

namespace {
using Kind = enum_UICon;
using Item = std::shared_ptr<ItemLiveData_New>;

constexpr int Box = 2051;

class ItemDialogsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        Game().inventoryCnt = 120;
        Game().inventoryLimitWeight = 1000;
        Game().bsystemmsg = true;
        me->_Job = JOB_TYPE::SWORDMAN;
    }
};
} // namespace

TEST_F(ItemDialogsTest, PlacesAreSoldInFives) {
    const auto window = Open<UICon_SlotAdd>(Kind::UICon_SlotAdd);
    // Both purses count together: 60 + 40 = 100 pays for exactly five places at 20 each. That is
    // why the case that costs 200 is refused.
    Game().rubies = 60;
    Game().freeDia = 40;
    using enum CP_Increace_Inventory::Where;
    constexpr int Unknown = 7; // counts as the bag
    // A step leads to the next multiple of five, and only the places really added are paid for.
    // From 103 one step reaches 105, which is 2 places for 40. From 398 even 99 steps stop at 400,
    // again 2 places for 40. The storage at 150 can't grow, so its cost stays 0.
    const struct {
        int Type, Places, Steps;
        const char *Wanted, *Cost;
        int Bought;
    } cases[] = {{Bag, 100, 1, "105", "100", 5}, {Unknown, 100, 2, "110", "200", 0}, {Bag, 100, 0, "100", "0", 0},
                 {Bag, 103, 0, "103", "0", 0},   {Bag, 103, 1, "105", "40", 2},      {Storage, 150, 3, "150", "0", 0},
                 {Bag, 398, 99, "400", "40", 2}};
    for (const auto& each : cases) {
        // Both sides are variables of the game, so the conditional can be assigned to. The unknown
        // type sets the bag's number, matching how the dialog treats it.
        SCOPED_TRACE(fmt::format("{} of {}, {} steps", each.Places, each.Type, each.Steps));
        (each.Type == Storage ? Game().wherehouseCnt : Game().inventoryCnt) = each.Places;
        window->Open(each.Type);
        window->ClickSlotValue(each.Steps);
        EXPECT_EQ(window->_Text_WantSlot->GetText(), each.Wanted);
        EXPECT_EQ(window->_Text_SlotAddCost->GetText(), each.Cost);
        window->ClickBuySlotAdd();
        // No purchase has two causes in the table: nothing was added, or the cost of 200 is more
        // than the player has. Either way no request may go out, and the rest of the loop would
        // look for one.
        if (each.Bought == 0) {
            EXPECT_TRUE(Sent().Empty());
            continue;
        }
        EXPECT_EQ(Sent<CP_Increace_Inventory>().iCount, each.Bought);
        // Ends the request that was just checked, so that the next case doesn't begin with one
        // still waiting.
        Requests::EndAll(RequestEnd::Answered);
    }
    // Both messages come from the refused cases above. The first names what the player has and
    // what it costs, 100 / 200, and the second is for cases that add no places.
    EXPECT_TRUE(IsTold(Words("SYSTEM.ERROR.NotEnoughGoods") + " (다이아 100 / 200)"));
    EXPECT_TRUE(HasToast("UI.Slot.Add.None"));
}

TEST_F(ItemDialogsTest, OneThingIsChosenFromABox) {
    constexpr int FirstKind = 1, Second = 1112, InNoTable = 99; // kinds of boxes, and what is chosen
    // The last argument is the size of the stack. Two boxes are opened below, so one must be left
    // after the answer.
    const Item boxes = Own(Box, 0, 3);
    const auto window = Open<UICon_ConfirmWin_SelectItemBox>(Kind::UICon_ConfirmWin_SelectItemBox);
    window->Set(boxes->unique, FirstKind, 2);
    App::RunFrames(2);
    EXPECT_EQ(window->_List_ListItem.Count(), 5);
    // Confirming has to wait for a choice, otherwise a request without an item could be sent.
    EXPECT_FALSE(window->_Button_Confirm->Interactable());
    window->_List_ListItem[1]->ClickListItem();
    EXPECT_TRUE(window->_Button_Confirm->Interactable());
    window->ClickConfirm();
    const auto request = Sent<CP_SelectItemBoxUse>();
    EXPECT_EQ(request._i32SelectItemIndex, Second);
    EXPECT_EQ(request._i32ItemCount, 2);
    EXPECT_EQ(request._ui64ItemUnique, boxes->unique);

    SP_SelectItemBoxUse answer;
    answer._i32ItemCount = 2;
    answer._i32SelectItemIndex = Second;
    Arrives(answer);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_SelectItemBox));
    EXPECT_EQ(boxes->qtx, 1);
    EXPECT_TRUE(Locks().empty());

    // The stack disappears while the window still waits. The answer must cope with that and close
    // the window all the same.
    Game().inventoryItems_New.Remove(boxes->unique); // before the answer comes
    window->Set(boxes->unique, FirstKind, 1);
    Arrives(answer);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_SelectItemBox));
    window->Set(boxes->unique, InNoTable, 1);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_SelectItemBox));
}

TEST_F(ItemDialogsTest, WhatIsTakenApartCountsWhenSaved) {
    // The settings have to exist before the dialog opens. The second pointer refers to the same
    // object, so the checks below see what the dialog writes when it saves.
    Game().autoDecompData = std::make_shared<AutoDecompData>();
    const auto choices = Game().autoDecompData;
    auto open = [&] { return Open<UICon_Confirm_AutoDecomposition>(Kind::UICon_Confirm_AutoDecomposition); };
    const auto window = open();
    enum : int { Equipment, Consumable };
    enum : int { Common, Uncommon, Rare };
    const std::string error = "UI.Setting.Acquire.Error.Auto.Decomposition.";
    // A rank without a type isn't enough to save, so the dialog asks for a type.
    window->ClickRank(Rare);
    window->Click_Save();
    EXPECT_TRUE(HasToast((error + "NeedTypeSetting").c_str()));
    window->ClickType(Equipment);
    // A second press on the same rank takes it back. Now there is a type but no rank, and the
    // other message appears.
    window->ClickRank(Rare);
    window->Click_Save();
    EXPECT_TRUE(HasToast((error + "NeedRankSetting").c_str()));
    EXPECT_TRUE(Sent().Empty());
    // With equipment and a rank the choice would be complete, but it is cancelled. The settings
    // must stay as they were, which shows that clicks are kept in the dialog until it is saved.
    window->ClickRank(Common);
    window->Click_Cancel();
    EXPECT_FALSE(choices->Type_Equipment);

    // The same window comes up again, so the earlier pointer stays usable. The cancelled tick for
    // equipment must be gone.
    open(); // begins with what holds
    EXPECT_FALSE(window->typeChecks[0]->ActiveSelf());
    window->ClickType(Consumable);
    window->ClickRank(Uncommon);
    window->ClickExcludeCollectible();
    window->Click_Save();
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_AutoDecomposition));
    EXPECT_TRUE(choices->Type_Consumable && choices->Rank_Uncommon && choices->ExcludeCollectible);
    // From the bit of the switch on; what is spared has a 0.
    constexpr uint32_t Consumables = 1 << 2, SecondRank = 1 << 4, Enhanced = 1 << 7;
    constexpr SettingField First = Settings::DropItemGet_AutoDecompActive;
    // The shift moves the field's first bit to bit 0. That bit is the switch itself, and it stays
    // 0 because nobody turned it on. What remains is 4 + 16 + 128 = 148.
    EXPECT_EQ(Game().uSettings[First.Word] >> First.First, Consumables | SecondRank | Enhanced);
    // One request in the whole test: the two refused saves and the cancelled one sent nothing.
    EXPECT_EQ(Sent().Count(), 1);
}

TEST_F(ItemDialogsTest, OlderCellsCoverWhatTheirWindowCantUse) {
    using enum InvenListItem::For;
    constexpr int Group = 7; // waits together
    // Changes the hat's row in the table, so the item made from it below belongs to a group with a
    // shared waiting time of 2000.
    _TextData_ItemInfo_New& row = Row(Hat);
    row.iItem_ShareReuseTime = Group;
    row.iItem_ReuseTime = 2000;
    const Item item = Own(Hat);

    const auto cell = Templates::Make<InvenListItem>("InvenListItem", canvas);
    int taps = 0;
    cell->OnTap.Add([&](const Ref<InvenListItem>&) { ++taps; });
    // What a window accepts depends on its type. The bag takes even worn and locked items.
    // Deleting and selling need their own deal bit and refuse what is worn, and selling refuses
    // locked items too. The market needs the bit for trading, so the one for selling isn't enough.
    // Flags that a case doesn't name are false.
    const struct {
        InvenListItem::For Type;
        uint32_t Deals = 0;
        bool IsWorn = false, IsLocked = false, IsUsable = false;
    } cases[] = {
        {.Type = TheBag, .IsWorn = true, .IsLocked = true, .IsUsable = true},
        {.Type = Deleting, .Deals = ItemDeal::Delete, .IsUsable = true},
        {.Type = Deleting, .Deals = ItemDeal::Delete, .IsWorn = true},
        {.Type = Deleting, .Deals = ItemDeal::Sell},
        {.Type = Selling, .Deals = ItemDeal::Sell, .IsUsable = true},
        {.Type = Selling, .Deals = ItemDeal::Sell, .IsLocked = true},
        {.Type = Selling, .Deals = ItemDeal::Sell, .IsWorn = true},
        {.Type = TheMarket, .Deals = ItemDeal::Sell},
        {.Type = TheMarket, .Deals = ItemDeal::Trade, .IsUsable = true},
    };
    for (const auto& each : cases) {
        // The distance from the start of the array is the number of the case. It works because the
        // loop variable is a reference into the array and not a copy.
        SCOPED_TRACE(&each - cases);
        // One hat serves all cases, so what an earlier case put on has to be taken off first.
        Game().equipedSet_New.Clear();
        if (each.IsWorn) Wear(item, ItemEquipPos_New::ITEM_POS_CAP);
        item->itemLock = each.IsLocked ? ItemLock::Lock : ItemLock::UnLock;
        row.iItem_DealType = each.Deals;
        cell->SetListItem(0, item->unique, each.Type);
        EXPECT_EQ(cell->Image_InActive->ActiveSelf(), !each.IsUsable);
        taps = 0;
        cell->ClickItem();
        // A covered cell swallows the tap and a usable one reports it exactly once. The flag
        // compares as 0 or 1 with the count.
        EXPECT_EQ(taps, each.IsUsable);
    }

    cell->SetListItem(0, item->unique, TheBag);
    // The wait ends 1.5 seconds from now, out of a full time of 2000 milliseconds, so 1.5 / 2 =
    // 0.75 of the picture is filled. The 16 frames of 0.1 then pass the end at 1.5, and the
    // picture is hidden.
    Game().ItemTypeCoolTimeDic.Set(Group, Clock::GameTime() + 1.5f);
    cell->SetCool();
    EXPECT_NEAR(cell->Image_TypeCool->FillAmount(), 0.75f, 0.02f);
    for (int i = 0; i < 16; ++i) App::RunFrame(0.1);
    EXPECT_FALSE(cell->Image_TypeCool->Object().ActiveSelf());
}
