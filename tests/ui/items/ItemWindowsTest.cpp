// How items look: icons, cells, details, the equipment window, and goods of a store.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/AnimationTable.h"
#include "engine/world/Animator.h"
#include "game/records/Quests.h"
#include "protocol/Items.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/enhancement/ItemUpgradeTry_New.h"
#include "ui/framework/CountDown.h"
#include "ui/framework/widgets/SimpleNamingCon.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/ListItem_Store.h"
#include "ui/items/ListItem_Trade.h"
#include "ui/items/ShowFuntion.h"
#include "ui/items/UICon_EquipMent.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/items/detail/ItemDetailCon_Button.h"
#include "ui/items/detail/ItemDetailCon_ItemInfoCon.h"
#include "ui/items/detail/ItemDetailCon_SetInfo.h"

using enum ItemEquipPos_New;
using OpenType = enum_UICon_Item_DetailOpenType;

namespace {
constexpr int Armor = 1103;

// A button that only notes its presses.
class NotingButton : public DetailButton_Base {
public:
    NotingButton(const Ref<ItemDetailCon_Base>& panel, std::string name, int& presses)
        : DetailButton_Base(panel), name(std::move(name)), presses(presses) {}
    void Click() override { ++presses; }
    std::string GetBtnName() override { return name; }
    std::string GetBtnSpriteName() override { return "UI_Btn2"; }
    bool IsActive(bool) override { return true; }

private:
    std::string name;
    int& presses;
};
} // namespace

class ItemWindowsTest : public ItemsFixture {
protected:
    // The details of items, with buttons that note their presses.
    Ref<ItemDetailCon_Base> MakeDetails() {
        using enum enum_DetailButton;
        auto window = Templates::Make<UICon_Item_Detail>("UICon_Item_Detail", canvas);
        auto panel = window->_ItemDetailCon_Base();
        manager->dic_UICon.Set(enum_UICon::UICon_Item_Detail, window);
        for (const auto& bar : panel->Object().GetComponentsInChildren<ItemDetailCon_Button>(true))
            for (int kind = 0; kind < ToInt(LAST); ++kind)
                bar->InitButton(static_cast<enum_DetailButton>(kind),
                                std::make_unique<NotingButton>(panel, EnumName(static_cast<enum_DetailButton>(kind)),
                                                               presses[static_cast<enum_DetailButton>(kind)]));
        return panel;
    }
    // The names of the buttons on show, row by row.
    static std::string Buttons(const ItemDetailCon_Base& panel) {
        const ItemDetailCon_Button& bar = *panel._itemDetailCon_Button;
        std::string names;
        for (const auto& row : {bar.Btn1_Container, bar.Btn2_Container, bar.Btn3_Container}) {
            for (int i = 0; i < row->ChildCount(); ++i)
                if (row->Child(i)->ActiveSelf()) names += row->Child(i)->Name() + " ";
            names += "/ ";
        }
        return names;
    }
    static std::string Shown(const Ref<Text>& label) {
        return label && label->Object().ActiveInHierarchy() ? label->GetText() : "-";
    }

    std::map<enum_DetailButton, int> presses;
};

TEST_F(ItemWindowsTest, CountsAreShortenedInTheCornerOfAnIcon) {
    for (auto [count, text] : std::initializer_list<std::pair<int64_t, const char*>>{
             {0, ""}, {9'999, "9,999"}, {10'000, "1만"}, {99'999'999, "9,999만"}, {1'234'567'890, "12억"}})
        EXPECT_EQ(ItemIcon_New::SetUporCnt(count), text);

    using enum enum_ItemIcon_Type;
    auto icon = Templates::Make<ItemIcon_New>("ItemIcon_New", canvas);
    auto textOf = [&](const std::shared_ptr<ItemLiveData_New>& item, enum_ItemIcon_Type type) {
        icon->SetItemIcon(item, type);
        return Shown(icon->Text_Up);
    };
    EXPECT_EQ(textOf(Own(Sword, 0), Basic), "");
    EXPECT_EQ(textOf(Own(Sword, 7), Basic), "<color=#FFFFFF>+7</color>");
    EXPECT_EQ(textOf(Own(Potion, 0, 5), Basic), "<color=#FFFFFF>5</color>");
    EXPECT_EQ(textOf(Own(Potion, 0, 5), Item_Detail), "");
    EXPECT_EQ(textOf(Own(Potion, 0, 5), Craft), "-");
    icon->SetItemIcon(Potion, false, 5, Item_Detail);
    EXPECT_EQ(Shown(icon->Text_Up), "<color=#FFFFFF>5</color>");
}

TEST_F(ItemWindowsTest, ALockedItemShowsItInEveryCell) {
    using enum enum_ItemIcon_Type;
    const auto icon = Templates::Make<ItemIcon_New>("ItemIcon_New", canvas);
    const auto item = Own(Sword, 0);
    for (const ItemLock lock : {ItemLock::Lock, ItemLock::UnLock}) {
        item->itemLock = lock;
        for (const enum_ItemIcon_Type type : {Basic, Equip, SomeThing, Quickslot}) {
            icon->SetItemIcon(item, type);
            EXPECT_EQ(IsShown(icon->Image_Lock), lock == ItemLock::Lock) << static_cast<int>(type);
        }
    }
}

TEST_F(ItemWindowsTest, AChosenItemSaysWhatAPressDoesOnceTheStoryIsThere) {
    constexpr int Mugwort = 2901, ItsQuest = 12;
    const Ref<ItemIcon_New> cell = Templates::Make<ItemIcon_New>("ItemIcon_New", canvas);
    me->_Job = static_cast<JOB_TYPE>(PCJob::SwordsMan);
    ShowFuntion_Base::image = cell->Image_ItemIcon;
    ShowFuntion_Base::text = cell->Text_Up;
    const auto isTagged = [&](int index) { return ShowFuntion_Inven(&cell->Object(), Own(index)->unique).Check(); };
    Game().mainQuest = std::make_shared<QuestData_Main>();
    Game().mainQuest->iQuestIndex = ItsQuest;
    EXPECT_TRUE(isTagged(Potion));
    EXPECT_FALSE(isTagged(Mugwort));
    Game().mainQuest->bProgress = true;
    EXPECT_TRUE(isTagged(Mugwort));
    Game().mainQuest = std::make_shared<QuestData_Main>();
}

TEST_F(ItemWindowsTest, TheMouseLearnsWhatAnIconHolds) {
    const Ref<ItemIcon_New> icon = Templates::Make<ItemIcon_New>("ItemIcon_New", canvas);
    icon->Object().Rectangle()->SetAnchor({0.5f, 0.5f});
    icon->Object().Rectangle()->SetSize({100, 100});
    const auto namedAs = [&](const std::shared_ptr<ItemLiveData_New>& item) -> std::string {
        icon->SetItemIcon(item);
        Input::Move({5, 5});
        Pass(0.2f);
        const auto corners = icon->Object().Rectangle()->WorldCorners();
        Input::Move(((corners[0] + corners[2]) / 2).XY());
        Pass(0.8f);
        const SimpleNamingCon& tag = *manager->SimpleNamingCon_;
        return IsShown(tag.SimpleExplain) ? tag.Text_SimpleExplain->PlainText() : "";
    };
    const std::string sword = Row(Sword).GetName(false), potion = Row(Potion).GetName(false);
    EXPECT_EQ(namedAs(Own(Sword)), sword);
    EXPECT_EQ(namedAs(Own(Sword, 7)), "+7 " + sword);
    EXPECT_EQ(namedAs(Own(Potion, 0, 30)), potion + " 30개");
    // Others lie around it, and can be seen all the same.
    const Ref<ItemIcon_New> neighbour = SceneObject::Copy(&icon->Object(), canvas)->GetComponent<ItemIcon_New>();
    neighbour->Object().Rectangle()->SetAnchoredPosition({110, 0});
    namedAs(Own(Sword));
    const SceneObject& tag = *manager->SimpleNamingCon_->SimpleExplain;
    const auto corners = tag.Rectangle()->WorldCorners();
    const Vector2 size = (corners[2] - corners[0]).XY();
    EXPECT_FALSE(FreeRoom(&tag).Under({corners[0].X, corners[0].Y, size.X, size.Y}));
    icon->Object().SetActive(false); // its window has closed
    EXPECT_FALSE(IsShown(manager->SimpleNamingCon_->SimpleExplain));
}

TEST_F(ItemWindowsTest, IconsMarkWhatIsPreciousLockedOrNotUsable) {
    using enum enum_ItemIcon_Type;
    auto icon = Templates::Make<ItemIcon_New>("ItemIcon_New", canvas);
    Row(Sword).iItem_ItemRank = 4;
    Row(Sword).iSpecialIndex = 1;
    Row(Sword).iItem_UseLimitLevel = 6;
    auto sword = Own(Sword);
    icon->SetItemIcon(sword, Equip);
    EXPECT_EQ(icon->EFF_Rank->Material, icon->itemRankEffList[2]);
    EXPECT_TRUE(IsShown(icon->_Eff_TranscendenceItem[0]) && !IsShown(icon->_Eff_TranscendenceItem[1]));
    EXPECT_TRUE(IsShown(icon->Image_NotWearable));
    EXPECT_EQ(icon->Text_UseLevel->Object().ActiveInHierarchy() ? icon->Text_UseLevel->GetText() : "", "Lv.6");
    EXPECT_FALSE(IsShown(icon->Image_Lock));
    icon->SetItemIcon(sword, Item_Detail); // has a lock to press
    EXPECT_TRUE(IsShown(icon->Image_Lock));
    sword->itemLock = ItemLock::Lock;
    icon->SetItemIcon(sword, Equip);
    EXPECT_TRUE(IsShown(icon->Image_Lock));

    icon->SetItemIcon(4'000'000, false, 1, Basic); // no such item
    EXPECT_EQ(icon->_E_SettingType, ItemIcon_New_enum_SettingType::None);
    EXPECT_FALSE(IsShown(icon->Image_ItemIcon) || IsShown(icon->EFF_Rank));
}

TEST_F(ItemWindowsTest, CellsCountDownTheirItemsWaitAndTheRestOfItsLife) {
    auto cell = Templates::Make<ListItem_Item_S>("ListItem_Item_S", canvas);
    auto potion = Own(Potion);
    cell->itemIcon->SetItemIcon(potion);
    Row(Potion).iItem_ReuseTime = 3000;
    Row(Potion).iItem_ShareReuseTime = 0;
    Game().ItemCoolRegist(Potion);
    cell->SetCool();
    App::RunFrame(0.02);
    EXPECT_EQ(Shown(cell->_Text_Time), "3");
    EXPECT_NEAR(cell->_image_CoolTime_Own->FillAmount(), 1, 0.02f);
    for (int i = 0; i < 130; ++i) App::RunFrame(0.02);
    EXPECT_EQ(Shown(cell->_Text_Time).substr(0, 2), "0.");
    for (int i = 0; i < 25; ++i) App::RunFrame(0.02);
    EXPECT_EQ(Shown(cell->_Text_Time), "");
    EXPECT_FALSE(IsShown(cell->_image_CoolTime_Own));

    Row(Potion).iItem_UsageType = 1; // it ends
    for (auto [left, text] : std::initializer_list<std::pair<int, const char*>>{
             {45, "45초"}, {125, "2분 5초"}, {1505, "25분"}, {7300, "2시간"}, {90'000, "-"}, {-5, "-"}}) {
        potion->_ItemInfo_New.endTimeStamp = Game().GetTImestampNowRealTime() + left;
        cell->SetRemainTime();
        EXPECT_EQ(Shown(cell->_Text_RemainTime), text) << left;
    }
}

TEST_F(ItemWindowsTest, TheEquipmentWindowShowsThePresetInUseAndPressesTheDetails) {
    auto sword = Own(Sword, 3);
    Wear(sword, ITEM_POS_WEAPON);
    Game()._PlayData->exConvictCnt = 12'345;
    auto window = Open<UICon_EquipMent>(enum_UICon::UICon_EquipMent);
    ASSERT_TRUE(window && window->Object().ActiveInHierarchy());
    auto place = [&](ItemEquipPos_New at) { return window->ArrayIcon[ToInt(at)]; };
    EXPECT_EQ(place(ITEM_POS_WEAPON)->itemIcon->LiveData, sword);
    EXPECT_FALSE(IsShown(window->Base_EquipPosImage[ToInt(ITEM_POS_WEAPON)]));
    EXPECT_TRUE(IsShown(window->Base_EquipPosImage[ToInt(ITEM_POS_TOP)]));
    EXPECT_EQ(Shown(window->Text_ExConvictCnt), "전과 : 12,345");

    window->Click_InfoType(UICon_EquipMent::Jewellery);
    EXPECT_TRUE(IsShown(window->Accessories) && !IsShown(window->Equipment));
    window->Click_InfoType(UICon_EquipMent::Equipped);

    // The second press on what the details show wears it or takes it off.
    auto panel = MakeDetails();
    panel->DetailOpen(sword, OpenType::Inventory_Equip);
    place(ITEM_POS_WEAPON)->ClickListItem();
    EXPECT_EQ(presses[enum_DetailButton::Equip], 1);
    place(ITEM_POS_TOP)->ClickListItem(); // an empty place
    EXPECT_EQ(presses[enum_DetailButton::Equip], 1);

    window->Select_Image_Eff = SceneObject::Create("Frame", &window->Object());
    window->SetSelectIcon(ITEM_POS_WEAPON);
    panel->Close();
    EXPECT_FALSE(IsShown(window->Select_Image_Eff)) << "the frame goes with the details";
}

TEST_F(ItemWindowsTest, WhoOpenedTheDetailsDecidesTheirButtons) {
    auto panel = MakeDetails();
    auto sword = Own(Sword), potion = Own(Potion, 0, 3);
    panel->DetailOpen(sword, OpenType::Inventory);
    EXPECT_EQ(Buttons(*panel), "DetailButton_Enchant DetailButton_Emblem Equip SetOption / "
                               "DetailButton_ScrapingItem DetailButton_EquipSujib / "
                               "DetailButton_ItemReforge Upgrade DetailButton_StatChange DetailButton_Ring_Enchant / ");
    sword->bDamage = true;
    panel->DetailOpen(sword, OpenType::Inventory);
    EXPECT_NE(Buttons(*panel).find("DetailButton_Repair"), std::string::npos);
    panel->DetailOpen(potion, OpenType::Inventory);
    EXPECT_EQ(Buttons(*panel), "Use / DetailButton_ScrapingItem DetailButton_EquipSujib / / ");

    // With something worn there, a listing of the market can be compared, once.
    Wear(Own(BetterSword), ITEM_POS_WEAPON);
    panel->DetailOpen(sword, OpenType::Exchange_Sale);
    EXPECT_EQ(Buttons(*panel), "Show_MarketPrice Buy_MarketItem SetOption Compare / / / ");

    // Gone from the bag, or used up.
    Game().inventoryItems_New.Remove(sword->unique);
    panel->DetailOpen(sword, OpenType::Inventory);
    EXPECT_FALSE(panel->Object().ActiveSelf());
    potion->qtx = 0;
    panel->DetailOpen(potion, OpenType::Storage_Storage);
    EXPECT_TRUE(panel->Object().ActiveSelf());
    panel->DetailOpen(potion, OpenType::CharInfo);
    EXPECT_FALSE(panel->Object().ActiveSelf());
}

TEST_F(ItemWindowsTest, DetailsDescribeTheItemLineByLine) {
    auto panel = MakeDetails();
    ItemDetailCon_ItemInfoCon& lines = *panel->itemDetailCon_ItemInfoCon;
    Row(Potion).iItem_Weight = 2;
    Row(Potion).iItem_UsageType = Row(Potion).iItem_UsageTime = 1;
    Row(Potion).iItem_ReuseTime = 1500;
    auto potions = Own(Potion, 0, 5);
    potions->_ItemInfo_New.endTimeStamp = Game().GetTImestampNowRealTime() + 90'061;
    panel->DetailOpen(potions, OpenType::Inventory);
    EXPECT_EQ(Shown(lines.Text_Weight_Value), "2 (10)");
    EXPECT_EQ(Shown(lines.Text_QTX_Value), "5");
    EXPECT_EQ(Shown(lines.Text_CoolTime_Value), "1.5초");
    EXPECT_EQ(Shown(lines.Text_RemainTime_Value), "1일 1시간");
    EXPECT_EQ(Shown(lines.Text_UniqueEffect_Value), "-");

    Row(Sword).iItem_Weight = 0;
    panel->DetailOpen(Sword, false, 7, OpenType::BaseInfo);
    EXPECT_EQ(Shown(lines.Text_Weight_Value), "-");
    EXPECT_EQ(Shown(lines.Text_QTX_Value), "1");
    EXPECT_EQ(Shown(lines.Text_RemainTime_Value), "-");
    EXPECT_NE(Shown(panel->Text_ItemName).find("+7"), std::string::npos);

    // A second press on the same mark takes its explanation away.
    for (bool isShown : {true, false}) {
        panel->ClickCheckUtillIcon(3);
        EXPECT_EQ(panel->Obj_Possiblity->ActiveSelf(), isShown);
    }
}

TEST_F(ItemWindowsTest, ASetTellsWhatItsWornPiecesGive) {
    _TextData_SetItemInfo_New_New set;
    set.iSetItem_Index = 9;
    set.strSetItem_Name = "호위무사";
    set.List_SetItem = {Sword, Armor, 4'000'000};
    set.dicSetItem_Stats.Add(0, {1, 5});
    set.dicSetItem_Stats.Add(1, {2, 0}); // gives nothing, so it isn't listed
    set.dicSetItem_Stats.Add(2, {2, 7});
    auto& sets = TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New;
    sets.Set(9, &set);
    Row(Sword).iItem_SetInfoID = Row(Armor).iItem_SetInfoID = 9;
    auto sword = Own(Sword);
    Wear(sword, ITEM_POS_WEAPON);

    auto panel = MakeDetails();
    const Ref<Text>& effects = panel->itemDetailCon_ItemInfoCon->Text_Effect_Value;
    const std::string change = GameMain::GetTranslationFile("UI.ITEM.DETAIL.SET_CHANGE");
    panel->DetailOpen(Own(WoodenSword), OpenType::Inventory); // would take the place of that piece
    EXPECT_NE(Shown(effects).find(change), std::string::npos) << Shown(effects);
    panel->DetailOpen(sword, OpenType::Inventory);
    EXPECT_EQ(Shown(effects).find(change), std::string::npos);
    panel->OpenInfo(enum_InfoConType::SetInfo);
    ItemDetailCon_SetInfo& part = *panel->itemDetailCon_SetInfo;
    EXPECT_EQ(Shown(part.Text_SetName), "호위무사\t1 / 3");
    EXPECT_EQ(Shown(part.Text_SetItemList_Name[2]), "-");
    EXPECT_NE(part.Text_SetItemList_Name[0]->GetColor(), part.Text_SetItemList_Name[1]->GetColor());
    EXPECT_NE(Shown(part.SetInfos[1]->Text_SetArr).find("[3]"), std::string::npos);
    EXPECT_NE(part.SetInfos[0]->Text_SetEffect->GetColor(), part.SetInfos[1]->Text_SetEffect->GetColor());
    EXPECT_FALSE(part.SetInfos[2]->Object().ActiveSelf());
    EXPECT_NE(Buttons(*panel).find("ItemInfo"), std::string::npos); // the way back
    sets.Remove(9);
}

TEST_F(ItemWindowsTest, GoodsOfAStoreTellTheirPriceAndLimit) {
    auto row = Templates::Make<ListItem_Store>("ListItem_Store", canvas);
    _TextData_NPCShopInfo_New goods;
    goods.iNPCShop_Index = 7;
    goods.iNPCShop_ItemIndex = Potion;
    goods.iNPCShop_Price = 1234;
    goods.iNPCShop_PriceType = ToInt(enum_CoinType::Mileage);
    goods.iCashShop_LimitType1 = 2; // on one server, a day
    goods.iCashShop_LimitType2 = goods.iCashShop_LimitCnt = 3;
    row->SetListItem_Shop(goods, false);
    EXPECT_EQ(Shown(row->Text_Price), "1,234");
    EXPECT_EQ(Shown(row->Text_BuyLimit), "-");
    Game().dic_NpcShopInfo_Limit.Set(7, 2);
    row->SetListItem_Shop(goods, false);
    EXPECT_EQ(Shown(row->Text_BuyLimit), "서버당 일일 구매 제한 : 2 / 3");
    Game().dic_NpcShopInfo_Limit.Set(7, 3);
    row->SetListItem_Shop(goods, false);
    EXPECT_EQ(Shown(row->Text_BuyLimit).substr(0, 7), "<color=");
    goods.iNPCShop_ItemIndex = 4'000'000;
    row->SetListItem_Shop(goods, false);
    EXPECT_FALSE(row->Object().ActiveSelf());
}

TEST_F(ItemWindowsTest, AnOptionIsShownWhereThereIsOne) {
    auto row = Templates::Make<ListItem_Trade>("ListItem_Trade", canvas);
    row->Setting(1, 12, "");
    EXPECT_EQ(Shown(row->Text_StatValue), "+ 12");
    row->Setting(0, 0, "");
    EXPECT_FALSE(row->Object().ActiveSelf());
}

TEST_F(ItemWindowsTest, AnEnhancementIsAskedForOnTheStroke) {
    AnimationTable::ReadFolder("content/animations");
    auto sword = Own(Sword, 6), stone = Own(Potion);
    auto show = Templates::Make<ItemUpgradeTry_New>("ItemUpgradeTry_New", canvas);
    show->Open(sword->unique, stone->unique, 1);
    App::RunFrames(30);
    EXPECT_TRUE(Sent().Empty() && IsShown(show->_TryCanvas));
    App::RunFrames(120);
    const auto asked = Sent<CP_ItemEnchant>();
    EXPECT_EQ(asked.u64ItemUnique_Target, sword->unique);
    EXPECT_FALSE(IsShown(show->_TryCanvas));

    Game().inventoryItems_New.Remove(sword->unique); // it broke
    show->MyAnimator->SetTrigger("Fail");
    App::RunFrames(120);
    EXPECT_FALSE(IsShown(show->ItemIcon));
    show->Close();
    EXPECT_FALSE(show->Object().ActiveSelf());
}
