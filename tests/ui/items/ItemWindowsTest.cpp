// What the details of an item show and offer, and the window of worn items, which opens these details.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "game/Localization.h"
#include "protocol/GearKinds.h"
#include "protocol/Growth.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/ResultCodes.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_SetItemInfo.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/PresetUI.h"
#include "ui/items/ShownText.h"
#include "ui/items/UICon_EquipMent.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"
#include "ui/items/detail/ItemDetailCon_Button.h"
#include "ui/items/detail/ItemDetailCon_ItemInfoCon.h"
#include "ui/items/detail/ItemDetailCon_SetInfo.h"

using enum ItemEquipPos_New;
using OpenType = enum_UICon_Item_DetailOpenType;

namespace {
// A button that only notes its presses.
class NotingButton : public DetailButton_Base {
public:
    // The counter belongs to the caller and is only referred to, so it has to outlive the button.
    NotingButton(const Ref<ItemDetailCon_Base>& panel, std::string name, int& presses)
        : DetailButton_Base(panel), name(std::move(name)), presses(presses) {}
    void Click() override { ++presses; }
    std::string GetBtnName() override { return name; }
    std::string GetBtnSpriteName() override { return "UI_Btn2"; }
    // Every button counts as usable. Which ones appear then depends on the panel alone and not on
    // rules of the single buttons.
    State Judge(bool) override { return Usable; }

private:
    std::string name;
    int& presses;
};
} // namespace

// Replaces the real buttons of the details with noting ones, so that tests can read which buttons
// are offered and how often each was pressed, without any message being sent.
class ItemWindowsTest : public ItemsFixture {
protected:
    // The details of an item. Their buttons only note their presses.
    Ref<ItemDetailCon_Base> MakeDetails() {
        using enum enum_DetailButton;
        auto window = Templates::Make<UICon_Item_Detail>("UICon_Item_Detail", canvas);
        auto panel = window->_ItemDetailCon_Base();
        // The window was made from a template and not opened by the manager. It has to be entered
        // here, or other windows that look for the details wouldn't find it.
        manager->dic_UICon.Set(enum_UICon::UICon_Item_Detail, window);
        for (const auto& bar : panel->Object().GetComponentsInChildren<ItemDetailCon_Button>(true))
            for (int kind = 0; kind < ToInt(LAST); ++kind)
                bar->InitButton(static_cast<enum_DetailButton>(kind),
                                std::make_unique<NotingButton>(panel, EnumName(static_cast<enum_DetailButton>(kind)),
                                                               presses[static_cast<enum_DetailButton>(kind)]));
        return panel;
    }
    // The names of the buttons that are shown, row by row.
    static std::string Buttons(const ItemDetailCon_Base& panel) {
        const ItemDetailCon_Button& bar = *panel._itemDetailCon_Button;
        std::string names;
        for (const auto& row : {bar.Btn1_Container, bar.Btn2_Container, bar.Btn3_Container}) {
            // Hidden buttons remain children of their row, so they are passed over here. The order
            // of the children is the order on the screen.
            for (int i = 0; i < row->ChildCount(); ++i)
                if (row->Child(i)->ActiveSelf()) names += row->Child(i)->Name() + " ";
            // The stroke is written even after an empty row, so the result shows in which row a
            // button stands.
            names += "/ ";
        }
        return names;
    }

    // The buttons keep references to these counters. Entries of a map stay where they are when
    // others are added, so the references remain valid.
    std::map<enum_DetailButton, int> presses;
};

TEST_F(ItemWindowsTest, RanksAndClassesHaveAnOlderLookInSomeTexts) {
    constexpr int LastRank = 7, NoRank = -1;
    // The same rank has two colours, depending on the function that is asked: plain white here and
    // a tinted code below. A rank below the first falls back to grey.
    EXPECT_EQ(TextData_ItemInfo::GetColorWithRank(LastRank), Color::White);
    EXPECT_EQ(TextData_ItemInfo::GetItemHexColorCodes(LastRank), "<color=#FFDDFF>");
    EXPECT_EQ(TextData_ItemInfo::GetItemHexColorCodes(NoRank), "<color=#3E3E3E>");
    // The classes are bits. The two lowest give two names joined by a stroke, and all four give
    // one word for everyone.
    EXPECT_EQ(TextData_ItemInfo::GetItemJob(0b11), "검객/궁수");
    EXPECT_EQ(TextData_ItemInfo::GetItemJob(0b1111), "전체");
}

TEST_F(ItemWindowsTest, TheEquipmentWindowShowsThePresetInUseAndPressesTheDetails) {
    auto sword = Own(Sword, 3);
    Wear(sword, ITEM_POS_WEAPON);
    Game()._PlayData->exConvictCnt = 12'345;
    auto window = Open<UICon_EquipMent>(enum_UICon::UICon_EquipMent);
    ASSERT_TRUE(window && window->Object().ActiveInHierarchy());
    auto place = [&](ItemEquipPos_New at) { return window->ArrayIcon[ToInt(at)]; };
    EXPECT_EQ(place(ITEM_POS_WEAPON)->itemIcon->LiveData, sword);
    // The picture of a place is only seen while nothing is worn there, so it is gone for the
    // weapon and present for the top.
    EXPECT_FALSE(IsShown(window->Base_EquipPosImage[ToInt(ITEM_POS_WEAPON)]));
    EXPECT_TRUE(IsShown(window->Base_EquipPosImage[ToInt(ITEM_POS_TOP)]));
    EXPECT_EQ(ShownText(window->Text_ExConvictCnt), "전과 : 12,345");

    window->Click_InfoType(UICon_EquipMent::Jewellery);
    EXPECT_TRUE(IsShown(window->Accessories) && !IsShown(window->Equipment));
    // Back to the first page, because the presses below go to cells on it.
    window->Click_InfoType(UICon_EquipMent::Equipped);

    // A second press on the item whose details are shown puts it on or takes it off.
    auto panel = MakeDetails();
    // The details are opened for the worn sword beforehand, so the next press on its cell already
    // counts as the second one.
    panel->DetailOpen(sword, OpenType::Inventory_Equip);
    place(ITEM_POS_WEAPON)->ClickListItem();
    EXPECT_EQ(presses[enum_DetailButton::Equip], 1);
    place(ITEM_POS_TOP)->ClickListItem(); // an empty place
    // The count is still 1: a press on a place without an item must not reach the button of the
    // sword that was shown before.
    EXPECT_EQ(presses[enum_DetailButton::Equip], 1);

    // The test supplies the frame itself, so that SetSelectIcon has an object to place on the
    // weapon.
    window->Select_Image_Eff = SceneObject::Create("Frame", &window->Object());
    window->SetSelectIcon(ITEM_POS_WEAPON);
    panel->Close();
    EXPECT_FALSE(IsShown(window->Select_Image_Eff)) << "the frame goes with the details";
}

TEST_F(ItemWindowsTest, EachKindOfEquipmentHasACellAndItsNames) {
    const auto window = Open<UICon_EquipMent>(enum_UICon::UICon_EquipMent);
    ASSERT_TRUE(window);
    // Runs through the whole table of equipment kinds, so a new kind without a cell or without one
    // of its two names fails here and is named in the message.
    for (const GearKind& gear : gearKinds) {
        const std::string kind = EnumName(gear.Kind), place = std::to_string(ToInt(gear.Place));
        EXPECT_TRUE(window->ArrayIcon.Has(ToInt(gear.Place))) << kind;
        EXPECT_TRUE(Localization::Find("Data.Item.DetailType." + kind)) << kind;
        EXPECT_TRUE(Localization::Find("ITEM.EQUIP.POS." + place)) << kind;
    }
}

TEST_F(ItemWindowsTest, AfterARefusalAnotherPresetCanBeChosenAtOnce) {
    Game()._PlayData->_iPresetNumber = 0;
    Game()._PlayData->_iPresetCount = 2;
    App::RunFrames(1, 1);
    Sent().Clear();
    // The second round is the real test. If the refusal left the first request open, the same
    // choice wouldn't be sent again.
    for (int i = 0; i < 2; ++i) {
        PresetUI::Choose(1);
        EXPECT_EQ(Sent<CP_USER_PRESET>().i32PresetNumber, 1);
        SP_USER_PRESET refusal;
        // The result code travels in the field called padding. Any code for a refusal has to
        // release the request.
        refusal.padding = ENUM_ALL_ERROR_RIDE_PRESET_IMPOSSIBLE;
        Arrives(refusal);
    }
}

TEST_F(ItemWindowsTest, WhoOpenedTheDetailsDecidesTheirButtons) {
    auto panel = MakeDetails();
    auto sword = Own(Sword), potion = OwnSome(Potion, 3);
    panel->DetailOpen(sword, OpenType::Inventory);
    // The three rows hold, in this order, the main actions, those that remove or register the
    // item, and those that change it.
    EXPECT_EQ(Buttons(*panel), "DetailButton_Enchant Equip SetOption / "
                               "DetailButton_ScrapingItem DetailButton_EquipSujib / "
                               "DetailButton_ItemReforge Upgrade DetailButton_StatChange DetailButton_Ring_Enchant / ");
    // Damage alone adds the button for repairs. The panel must be opened again, as it chooses its
    // buttons at that moment.
    sword->bDamage = true;
    panel->DetailOpen(sword, OpenType::Inventory);
    EXPECT_NE(Buttons(*panel).find("DetailButton_Repair"), std::string::npos);
    // A potion can be used but not worn or improved, so the third row stays empty.
    panel->DetailOpen(potion, OpenType::Inventory);
    EXPECT_EQ(Buttons(*panel), "Use / DetailButton_ScrapingItem DetailButton_EquipSujib / / ");

    // When the player wears something in the same place, he can compare an item of the market with it.
    Wear(Own(BetterSword), ITEM_POS_WEAPON);
    panel->DetailOpen(sword, OpenType::Exchange_Sale);
    EXPECT_EQ(Buttons(*panel), "Show_MarketPrice Buy_MarketItem Compare SetOption / / / ");
    // The page about the set offers a way back to the item instead of the way to the options, but
    // the button for buying must stay.
    panel->OpenInfo(enum_InfoConType::SetInfo);
    EXPECT_EQ(Buttons(*panel), "Buy_MarketItem Compare ItemInfo / / / ") << "not those of the bag";

    // The item has gone from the bag, or was used up.
    Game().inventoryItems_New.Remove(sword->unique);
    // Opened from the bag, the details need an item that is still in the bag. The sword exists,
    // but it has been removed there, so the panel closes.
    panel->DetailOpen(sword, OpenType::Inventory);
    EXPECT_FALSE(panel->Object().ActiveSelf());
    potion->qtx = 0;
    // A count of 0 closes the details for some ways of opening only: the storage still shows such
    // a stack, while the character page doesn't.
    panel->DetailOpen(potion, OpenType::Storage_Storage);
    EXPECT_TRUE(panel->Object().ActiveSelf());
    panel->DetailOpen(potion, OpenType::CharInfo);
    EXPECT_FALSE(panel->Object().ActiveSelf());
}

TEST_F(ItemWindowsTest, DetailsDescribeTheItemLineByLine) {
    auto panel = MakeDetails();
    ItemDetailCon_ItemInfoCon& lines = *panel->itemDetailCon_ItemInfoCon;
    Row(Potion).iItem_Weight = 2;
    // Both fields become 1: the type says that the item has a time limit, which the line for the
    // remaining time needs.
    Row(Potion).iItem_UsageType = Row(Potion).iItem_UsageTime = 1;
    Row(Potion).iItem_ReuseTime = 1500;
    auto potions = OwnSome(Potion, 5);
    // 90,061 seconds are one day (86,400), one hour, one minute and one second, so each part of
    // the text is checked.
    potions->delTimeStemp = Game().GetTImestampNowRealTime() + 90'061;
    panel->DetailOpen(potions, OpenType::Inventory);
    // The weight of one piece comes first and that of the stack in brackets: 5 times 2 is 10.
    EXPECT_EQ(ShownText(lines.Text_Weight_Value), "2 (10)");
    EXPECT_EQ(ShownText(lines.Text_QTX_Value), "5");
    // The row holds milliseconds, so 1500 is shown as 1.5 seconds.
    EXPECT_EQ(ShownText(lines.Text_CoolTime_Value), "1.5초");
    EXPECT_EQ(ShownText(lines.Text_RemainTime_Value), "1일 01:01:01");
    EXPECT_EQ(ShownText(lines.Text_UniqueEffect_Value), "(hidden)");

    Row(Potion).iItem_SellingPrice = 1200;
    for (const auto& [deals, price] : {std::pair{ItemDeal::Sell, "1,200"}, {ItemDeal::Trade, "판매 불가능"}}) {
        Row(Potion).iItem_DealType = deals;
        panel->DetailOpen(potions, OpenType::Inventory);
        EXPECT_EQ(ShownText(lines.Text_Price_Value), price) << "it has a price even where stores don't take it";
    }

    Row(Sword).iItem_Weight = 3;
    for (const int step : {0, 7}) {
        // Here the item is named by its number and not owned. The third argument is its step and
        // must not be taken for a count, which would give 21 for a step of 7.
        panel->DetailOpen(Sword, false, step, OpenType::BaseInfo);
        EXPECT_EQ(ShownText(lines.Text_Weight_Value), "3 (3)") << "one sword, whatever its step";
    }
    // A weight of 0 hides the line instead of writing a zero. An item that isn't owned also has no
    // remaining time, but its quantity still reads 1.
    Row(Sword).iItem_Weight = 0;
    panel->DetailOpen(Sword, false, 7, OpenType::BaseInfo);
    EXPECT_EQ(ShownText(lines.Text_Weight_Value), "(hidden)");
    EXPECT_EQ(ShownText(lines.Text_QTX_Value), "1");
    EXPECT_EQ(ShownText(lines.Text_RemainTime_Value), "(hidden)");
    EXPECT_NE(ShownText(panel->Text_ItemName).find("+7"), std::string::npos);

    // A second press on the same mark hides its explanation.
    for (bool isShown : {true, false}) {
        panel->ClickCheckUtillIcon(ItemDetailCon_Base::Sell);
        EXPECT_EQ(panel->Obj_Possiblity->ActiveSelf(), isShown);
    }
}

// The set has three pieces and two steps that give something, and the player wears one piece. That
// is enough to reach the first step but not the next.
TEST_F(ItemWindowsTest, ASetTellsWhatItsWornPiecesGive) {
    constexpr int Guards = 9, UnknownItem = 4'000'000;
    auto& set = *NewRow<_TextData_SetItemInfo_New_New>();
    set.iSetItem_Index = Guards;
    set.strSetItem_Name = "호위무사";
    // The unknown number still counts as a piece, so the set has three, but it has no name that
    // could be listed.
    set.List_SetItem = {Sword, MailCoat, UnknownItem};
    // The key is the number of worn pieces counted from 0: key 0 needs one piece and key 2 needs
    // three. In the pair, the second number is the amount of the effect.
    set.dicSetItem_Stats.Add(0, {1, 5});
    set.dicSetItem_Stats.Add(1, {2, 0}); // this step gives nothing, so it isn't listed
    set.dicSetItem_Stats.Add(2, {2, 7});
    TextDataHolder::GetTextData_SetItemInfo_New().m_dicTextData_SetItemInfo_New_New.Set(Guards, &set);
    // The membership is stored twice, in the list of the set and in the row of each item. Both
    // must agree for the details to find the set.
    Row(Sword).iItem_SetInfoID = Row(MailCoat).iItem_SetInfoID = Guards;
    auto sword = Own(Sword);
    Wear(sword, ITEM_POS_WEAPON);

    auto panel = MakeDetails();
    const Ref<Text>& effects = panel->itemDetailCon_ItemInfoCon->Text_Effect_Value;
    const std::string change = GameMain::GetTranslationFile("UI.ITEM.DETAIL.SET_CHANGE");
    panel->DetailOpen(Own(WoodenSword), OpenType::Inventory); // this sword would replace a piece of the set
    EXPECT_NE(ShownText(effects).find(change), std::string::npos) << ShownText(effects);
    // The worn sword is itself the piece of the set, so looking at it gives no warning about a
    // change.
    panel->DetailOpen(sword, OpenType::Inventory);
    EXPECT_EQ(ShownText(effects).find(change), std::string::npos);
    panel->OpenInfo(enum_InfoConType::SetInfo);
    ItemDetailCon_SetInfo& part = *panel->itemDetailCon_SetInfo;
    EXPECT_EQ(ShownText(part.Text_SetName), "호위무사\t1 / 3");
    EXPECT_EQ(ShownText(part.Text_SetItemList_Name[2]), "(hidden)");
    // The sword is worn and the mail coat isn't, so their names must differ in colour.
    EXPECT_NE(part.Text_SetItemList_Name[0]->GetColor(), part.Text_SetItemList_Name[1]->GetColor());
    // The empty step has been skipped, so the second line is that of key 2 and reads 3 pieces.
    EXPECT_NE(ShownText(part.SetInfos[1]->Text_SetArr).find("[3]"), std::string::npos);
    // One worn piece reaches the first step only. The colour tells an effect that counts now from
    // one that doesn't yet.
    EXPECT_NE(part.SetInfos[0]->Text_SetEffect->GetColor(), part.SetInfos[1]->Text_SetEffect->GetColor());
    EXPECT_FALSE(part.SetInfos[2]->Object().ActiveSelf());
    EXPECT_NE(Buttons(*panel).find("ItemInfo"), std::string::npos); // the button that leads back

    // SetArr is the key of the step and not its line in the list, so 2 means the step that the
    // panel shows second.
    Templates::SetLayout("ThirdStep", "SetInfo SetIndex=9 SetArr=2\n"); // a layout can name one step of this set
    EXPECT_EQ(ShownText(Templates::Make<SetInfo>("ThirdStep", canvas)->Text_SetEffect),
              ShownText(part.SetInfos[1]->Text_SetEffect));
}
