// The window that gathers many items, and small dialogs about what the player owns.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/Input.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Slider.h"
#include "game/records/Hunting.h"
#include "game/texts/Words.h"
#include "protocol/Items.h"
#include "protocol/Shops.h"
#include "protocol/enums/ItemKinds.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/inventory/UICon_Confirm_AutoDecomposition.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/inventory/UICon_SlotAdd.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/UICon_ConfirmWin_SelectItemBox.h"
#include "ui/older/items/InvenListItem.h"
#include "ui/older/items/OlderItems.h"

namespace {
using Kind = enum_UICon;
using Use = enum_TradeListOpenType;
using Rank = enum_ItemRank_Harvolen;
using Type = enum_Item_EquipType;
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

class BulkWindowTest : public ItemDialogsTest {
protected:
    // The inventory with the window beside it.
    void OpenFor(Use use) {
        inventory = Open<UICon_Inven>(Kind::UICon_Inven);
        use == Use::Delete ? inventory->ClickDelete() : inventory->ClickScrap();
        App::RunFrames(4);
        bulk = manager->Find<UICon_Confirm_TradeList>(Kind::UICon_Confirm_TradeList);
        ASSERT_TRUE(bulk && UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(use));
    }
    void Tap(int cell) {
        inventory->list_itemList[cell]->ClickListItem();
        App::RunFrames(4);
    }
    std::string Ticks() const { // of the first cells
        std::string ticks;
        for (int i = 0; i < 4; ++i) ticks += bulk->IsHasCheckedObj(&inventory->list_itemList[i]->Object()) ? "x" : "-";
        return ticks;
    }
    List<int> Listed() const {
        List<int> listed;
        for (const Ref<ListItem>& row : bulk->_infinitScroll->list_ListItem)
            if (row->Object().ActiveSelf()) listed.Add(row.As<ListItem_Item_S>()->itemIcon->itemInfo->iItem_Index);
        return listed;
    }

    Ref<UICon_Inven> inventory;
    Ref<UICon_Confirm_TradeList> bulk;
};
} // namespace

TEST_F(BulkWindowTest, ListsAndTicksWhatIsChosen) {
    Own(Hat);
    Own(Potion, 0, 20);
    Own(Hide);
    OpenFor(Use::Delete);
    EXPECT_EQ(bulk->Text_Title->GetText(), GameMain::GetTranslationFile("UI.TRADELIST.TITLE.TYPE.4"));
    Tap(2);
    Tap(0);
    EXPECT_EQ(Ticks(), "x-x-");
    EXPECT_EQ(Listed(), (List<int>{Hide, Hat}));
    Tap(2);
    EXPECT_EQ(Ticks(), "x---");

    EXPECT_TRUE(bulk->RankCheck[0]->ActiveSelf()); // the hat is all there is of its kind and rank
    bulk->ClickKind(Type::Consumable);
    EXPECT_EQ(Ticks(), "xx--");
    bulk->ClickGrade(Rank::Normal);
    EXPECT_EQ(Ticks(), "----");

    Tap(0);
    inventory->ClickDelete(); // it is open for that already
    App::RunFrames(4);
    EXPECT_EQ(Ticks(), "x---");
    inventory->ClickScrap();
    App::RunFrames(4);
    EXPECT_EQ(bulk->FromWhere(), Use::Scrap);
    EXPECT_EQ(Ticks(), "----");
    Tap(0);
    bulk->ClickConfirm(false);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_TradeList));
    EXPECT_FALSE(UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(Use::Scrap));
    EXPECT_EQ(Ticks(), "----");
}

TEST_F(BulkWindowTest, HiddenBoxesCountAsTicked) {
    Own(Hat);
    OpenFor(Use::Delete);
    for (const bool on : {false, true}) {
        bulk->SetIsUseCheckBox(on);
        EXPECT_EQ(bulk->RankCheck[0]->ActiveSelf(), !on);
        EXPECT_EQ(bulk->TypeCheck[2]->ActiveSelf(), !on);
        bulk->SetCheckBox();
        EXPECT_EQ(Listed().Count(), on ? 0 : 1);
    }
}

TEST_F(BulkWindowTest, HoldingShowsDetailsAndIsNoTap) {
    Own(Hat);
    OpenFor(Use::Delete);
    Tap(0);
    const Vector2 cell = MiddleOf(bulk->_infinitScroll->list_ListItem[0]->Object());
    auto holdFor = [&](int tenths) {
        Input::Press(cell);
        for (int i = 0; i < tenths; ++i) App::RunFrame(0.1);
        Input::Release(cell);
        App::RunFrames(4);
    };
    holdFor(9);
    EXPECT_TRUE(manager->IsUIConActive(Kind::UICon_Item_Detail));
    EXPECT_EQ(Listed(), List<int>{Hat});
    manager->UIClose(Kind::UICon_Item_Detail);
    holdFor(2);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Item_Detail));
    EXPECT_TRUE(Listed().Empty());
}

TEST_F(ItemDialogsTest, PlacesAreSoldInFives) {
    const auto window = Open<UICon_SlotAdd>(Kind::UICon_SlotAdd);
    Game().rubies = 60;
    Game().freeDia = 40;
    using enum CP_Increace_Inventory::Where;
    constexpr int Unknown = 7; // counts as the bag
    const struct {
        int Type, Places, Steps;
        const char *Wanted, *Cost;
        int Bought;
    } cases[] = {{Bag, 100, 1, "105", "100", 5}, {Unknown, 100, 2, "110", "200", 0}, {Bag, 100, 0, "100", "0", 0},
                 {Bag, 103, 0, "103", "0", 0},   {Bag, 103, 1, "105", "40", 2},      {Storage, 150, 3, "150", "0", 0},
                 {Bag, 398, 99, "400", "40", 2}};
    for (const auto& each : cases) {
        SCOPED_TRACE(fmt::format("{} of {}, {} steps", each.Places, each.Type, each.Steps));
        (each.Type == Storage ? Game().wherehouseCnt : Game().inventoryCnt) = each.Places;
        window->Open(each.Type);
        window->ClickSlotValue(each.Steps);
        EXPECT_EQ(window->_Text_WantSlot->GetText(), each.Wanted);
        EXPECT_EQ(window->_Text_SlotAddCost->GetText(), each.Cost);
        window->ClickBuySlotAdd();
        if (each.Bought == 0) {
            EXPECT_TRUE(Sent().Empty());
            continue;
        }
        EXPECT_EQ(Sent<CP_Increace_Inventory>().iCount, each.Bought);
        Requests::EndAll(RequestEnd::Answered);
    }
    EXPECT_TRUE(IsTold(Words("SYSTEM.ERROR.NotEnoughGoods") + " (다이아 100 / 200)"));
    EXPECT_TRUE(HasToast("UI.Slot.Add.None"));
}

TEST_F(ItemDialogsTest, OneThingIsChosenFromABox) {
    const Item boxes = Own(Box, 0, 3);
    const auto window = Open<UICon_ConfirmWin_SelectItemBox>(Kind::UICon_ConfirmWin_SelectItemBox);
    window->Set(boxes->unique, 1, 2);
    App::RunFrames(2);
    EXPECT_EQ(window->_List_ListItem.Count(), 5);
    EXPECT_FALSE(window->_Button_Confirm->Interactable());
    window->_List_ListItem[1]->ClickListItem();
    EXPECT_TRUE(window->_Button_Confirm->Interactable());
    window->ClickConfirm();
    const auto request = Sent<CP_SelectItemBoxUse>();
    EXPECT_EQ(request._i32SelectItemIndex, 1112);
    EXPECT_EQ(request._i32ItemCount, 2);
    EXPECT_EQ(request._ui64ItemUnique, boxes->unique);

    SP_SelectItemBoxUse answer;
    answer._i32ItemCount = 2;
    answer._i32SelectItemIndex = 1112;
    Arrives(answer);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_SelectItemBox));
    EXPECT_EQ(boxes->qtx, 1);
    EXPECT_TRUE(Locks().empty());

    Game().inventoryItems_New.Remove(boxes->unique); // before the answer comes
    window->Set(boxes->unique, 1, 1);
    Arrives(answer);
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_SelectItemBox));
    window->Set(boxes->unique, 99, 1); // a box that no table knows
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_ConfirmWin_SelectItemBox));
}

TEST_F(ItemDialogsTest, WhatIsTakenApartCountsWhenSaved) {
    Game().autoDecompData = std::make_shared<AutoDecompData>();
    const auto choices = Game().autoDecompData;
    auto open = [&] { return Open<UICon_Confirm_AutoDecomposition>(Kind::UICon_Confirm_AutoDecomposition); };
    const auto window = open();
    const std::string error = "UI.Setting.Acquire.Error.Auto.Decomposition.";
    window->ClickRank(2);
    window->Click_Save();
    EXPECT_TRUE(HasToast((error + "NeedTypeSetting").c_str()));
    window->ClickType(0);
    window->ClickRank(2);
    window->Click_Save();
    EXPECT_TRUE(HasToast((error + "NeedRankSetting").c_str()));
    EXPECT_TRUE(Sent().Empty());
    window->ClickRank(0);
    window->Click_Cancel();
    EXPECT_FALSE(choices->Type_Equipment);

    open(); // begins with what holds
    EXPECT_FALSE(window->typeChecks[0]->ActiveSelf());
    window->ClickType(1);
    window->ClickRank(1);
    window->ClickExcludeCollectible();
    window->Click_Save();
    EXPECT_FALSE(manager->IsUIConActive(Kind::UICon_Confirm_AutoDecomposition));
    EXPECT_TRUE(choices->Type_Consumable && choices->Rank_Uncommon && choices->ExcludeCollectible);
    EXPECT_EQ(Game().uSettings[3] >> 15, 0b1001'0100u); // bit 21 is 0: it spares what collections need
    EXPECT_EQ(Sent().Count(), 1);
}

TEST_F(ItemDialogsTest, OlderCellsCoverWhatTheirWindowCantUse) {
    using enum InvenListItem::For;
    _TextData_ItemInfo_New& row = Row(Hat);
    row.iItem_ShareReuseTime = 7;
    row.iItem_ReuseTime = 2000;
    const Item item = Own(Hat);

    const auto cell = Templates::Make<InvenListItem>("InvenListItem", canvas);
    int taps = 0;
    cell->OnTap.Add([&](const Ref<InvenListItem>&) { ++taps; });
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
        SCOPED_TRACE(&each - cases);
        Game().equipedSet_New.Clear();
        if (each.IsWorn) Wear(item, ItemEquipPos_New::ITEM_POS_CAP);
        item->itemLock = each.IsLocked ? ItemLock::Lock : ItemLock::UnLock;
        row.iItem_DealType = each.Deals;
        cell->SetListItem(0, item->unique, each.Type);
        EXPECT_EQ(cell->Image_InActive->ActiveSelf(), !each.IsUsable);
        taps = 0;
        cell->ClickItem();
        EXPECT_EQ(taps, each.IsUsable);
    }

    cell->SetListItem(0, item->unique, TheBag);
    Game().ItemTypeCoolTimeDic.Set(7, Clock::GameTime() + 1.5f);
    cell->SetCool();
    EXPECT_NEAR(cell->Image_TypeCool->FillAmount(), 0.75f, 0.02f);
    for (int i = 0; i < 16; ++i) App::RunFrame(0.1);
    EXPECT_FALSE(cell->Image_TypeCool->Object().ActiveSelf());
}
