// Icons of items, and the cells that hold them.
#include "ui/items/ItemsFixture.h"

#include "ItemNumbers.h"
#include "engine/ui/FreeRoom.h"
#include "engine/ui/ShowPart.h"
#include "game/News.h"
#include "game/records/QuestRecords.h"
#include "protocol/enums/Hud.h"
#include "ui/framework/widgets/SimpleNamingCon.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/ShowFuntion.h"
#include "ui/items/ShownText.h"

using ItemIconsTest = ItemsFixture;

TEST_F(ItemIconsTest, CountsAreShortenedInTheCornerOfAnIcon) {
    // Up to 10,000 the number is written in full. Above that it is cut, not rounded, to whole
    // units of ten thousand (만) or a hundred million (억): 99,999,999 gives 9,999만, and
    // 1,234,567,890 gives 12억.
    for (auto [count, text] : std::initializer_list<std::pair<int64_t, const char*>>{{0, ""},
                                                                                     {9'999, "9,999"},
                                                                                     {10'000, "10,000"},
                                                                                     {10'001, "1만"},
                                                                                     {99'999'999, "9,999만"},
                                                                                     {1'234'567'890, "12억"}})
        EXPECT_EQ(ItemIcon_New::SetUporCnt(count), text);

    using enum enum_ItemIcon_Type;
    auto icon = Templates::Make<ItemIcon_New>("ItemIcon_New", canvas);
    // Sets the same icon anew each time, so a text left from the item before would also be
    // noticed. A hidden label reads as "(hidden)", which differs from a visible but empty one.
    auto textOf = [&](const std::shared_ptr<ItemLiveData_New>& item, enum_ItemIcon_Type type) {
        icon->SetItemIcon(item, type);
        return ShownText(icon->Text_Up);
    };
    // The corner has two meanings: equipment shows its step with a plus, stacks show their count.
    // A step of 0 writes nothing.
    EXPECT_EQ(textOf(Own(Sword, 0), Basic), "");
    EXPECT_EQ(textOf(Own(Sword, 7), Basic), "<color=#FFFFFF>+7</color>");
    EXPECT_EQ(textOf(OwnSome(Potion, 5), Basic), "<color=#FFFFFF>5</color>");
    // The quickslot uses the shortened form, so 12,000 is cut to 1만.
    EXPECT_EQ(textOf(OwnSome(Potion, 12'000), Quickslot), "<color=#FFFFFF>1만</color>");
    EXPECT_EQ(textOf(OwnSome(Potion, 5), Item_Detail), "");
    EXPECT_EQ(textOf(OwnSome(Potion, 5), Craft), "(hidden)");
    // With an owned item this type leaves the count out. When the caller names the item by number
    // and gives a count, the same type does show it.
    icon->SetItemIcon(Potion, false, 5, Item_Detail);
    EXPECT_EQ(ShownText(icon->Text_Up), "<color=#FFFFFF>5</color>");
}

TEST_F(ItemIconsTest, ALockedItemShowsItInEveryCell) {
    using enum enum_ItemIcon_Type;
    const auto icon = Templates::Make<ItemIcon_New>("ItemIcon_New", canvas);
    const auto item = Own(Sword, 0);
    // One icon serves both rounds with the locked state first, so the second round also proves
    // that the sign goes away again.
    for (const ItemLock lock : {ItemLock::Lock, ItemLock::UnLock}) {
        item->itemLock = lock;
        for (const enum_ItemIcon_Type type : {Basic, Equip, SomeThing, Quickslot}) {
            icon->SetItemIcon(item, type);
            EXPECT_EQ(IsShown(icon->Image_Lock), lock == ItemLock::Lock) << static_cast<int>(type);
        }
    }
}

TEST_F(ItemIconsTest, AChosenItemSaysWhatAPressDoesIfItIsForTheOwnClass) {
    BringMainScreen();
    const auto potion = Own(Potion), hat = Own(Hat);
    // The level is one too high for him. A press must still have something to say, for only a
    // foreign class makes the text disappear.
    Row(Hat).iItem_UseLimitLevel = me->level + 1; // the press says why he can't wear it
    EXPECT_FALSE(SecondPressOn(potion->unique).empty());
    EXPECT_FALSE(SecondPressOn(hat->unique).empty());
    // The class field is a set of bits. With none of them set the hat fits no class, including his
    // own.
    Row(Hat).iItem_Job = 0;
    EXPECT_TRUE(SecondPressOn(hat->unique).empty());
}

// An icon in the middle of the screen, and the tag with the name of the item under the mouse.
class PointedIconTest : public ItemsFixture {
protected:
    // The icon gets a fixed place and size, so that its middle is a point on the screen which the
    // mouse can be sent to.
    void SetUp() override {
        ItemsFixture::SetUp();
        icon = Templates::Make<ItemIcon_New>("ItemIcon_New", canvas);
        icon->Object().Rectangle()->SetAnchor({0.5f, 0.5f});
        icon->Object().Rectangle()->SetMeasuredSize({100, 100});
    }
    // The mouse first leaves the icon and the tag gets time to close. Otherwise a second call
    // would find the mouse already on the icon and there would be no new entry. The longer wait
    // afterwards covers the delay before the tag appears.
    void PointAt(const std::shared_ptr<ItemLiveData_New>& item) {
        icon->SetItemIcon(item);
        Input::Move({5, 5}); // away from the icon
        Pass(0.2f);
        Input::Move(MiddleOf(icon->Object()));
        Pass(0.8f);
    }
    // Gives the plain text of the tag, or an empty string while the tag is hidden, so an old text
    // can't pass for a new one.
    std::string NamedAs(const std::shared_ptr<ItemLiveData_New>& item) {
        PointAt(item);
        const SimpleNamingCon& tag = *manager->SimpleNamingCon_;
        return IsShown(tag.SimpleExplain) ? tag.Text_SimpleExplain->PlainText() : "";
    }

    Ref<ItemIcon_New> icon;
};

TEST_F(PointedIconTest, NamesWhatItHolds) {
    const std::string sword = Row(Sword).GetName(false), potion = Row(Potion).GetName(false);
    EXPECT_EQ(NamedAs(Own(Sword)), sword);
    // The step of equipment stands before the name, while the count of a stack follows it.
    EXPECT_EQ(NamedAs(Own(Sword, 7)), "+7 " + sword);
    EXPECT_EQ(NamedAs(OwnSome(Potion, 30)), potion + " 30개");
}

TEST_F(PointedIconTest, TheTagLeavesItsNeighboursFreeAndGoesWithTheIcon) {
    icon->SetItemIcon(Own(Potion));
    const Ref<ItemIcon_New> neighbour = SceneObject::Copy(&icon->Object(), canvas)->GetComponent<ItemIcon_New>();
    // The icons are 100 wide, so the neighbour begins only 10 to the right of the first one. A tag
    // placed there without looking would cover it.
    neighbour->Object().Rectangle()->SetAnchoredPosition({110, 0});
    PointAt(Own(Sword));
    ASSERT_TRUE(IsShown(manager->SimpleNamingCon_->SimpleExplain));
    const SceneObject& tag = *manager->SimpleNamingCon_->SimpleExplain;
    const auto corners = tag.Rectangle()->WorldCorners();
    // Corners 0 and 2 lie opposite each other, so their difference is the size of the tag on the
    // screen.
    const Vector2 size = (corners[2] - corners[0]).XY();
    // The tag itself is handed over, as it would otherwise be found in its own area. Nothing else
    // may lie there.
    EXPECT_FALSE(FreeRoom(&tag).Under({corners[0].X, corners[0].Y, size.X, size.Y}));
    // The mouse doesn't move here, so no leaving of the icon is reported. The tag has to follow
    // the icon's own disappearance.
    icon->Object().SetActive(false); // as when its window closes
    EXPECT_FALSE(IsShown(manager->SimpleNamingCon_->SimpleExplain));
}

TEST_F(ItemIconsTest, IconsMarkWhatIsPreciousLockedOrNotUsable) {
    using enum enum_ItemIcon_Type;
    auto icon = Templates::Make<ItemIcon_New>("ItemIcon_New", canvas);
    Row(Sword).iItem_ItemRank = ToInt(enum_ItemRank_Harvolen::Rare);
    // The effects count from 0 and the index from 1, so the value 1 lights the first effect and
    // leaves the second dark.
    Row(Sword).iSpecialIndex = 1; // the item is transcendent
    // Level 6 is above that of the player, so the icon shows both the sign and the level it asks
    // for.
    Row(Sword).iItem_UseLimitLevel = 6;
    auto sword = Own(Sword);
    icon->SetItemIcon(sword, Equip);
    EXPECT_EQ(icon->EFF_Rank->Material, "ItemRank_Rare");
    EXPECT_TRUE(IsShown(icon->_Eff_TranscendenceItem[0]) && !IsShown(icon->_Eff_TranscendenceItem[1]));
    EXPECT_TRUE(IsShown(icon->_ItemMarks->Image_NotWearable));
    EXPECT_EQ(ShownText(icon->_ItemMarks->Text_UseLevel), "Lv.6");
    // In the window of worn items the lock is only a sign and stays away while the item is
    // unlocked. The detail view below shows it in both states.
    EXPECT_FALSE(IsShown(icon->Image_Lock));
    icon->SetItemIcon(sword, Item_Detail); // here the icon has a lock that can be pressed
    EXPECT_TRUE(IsShown(icon->Image_Lock));
    sword->itemLock = ItemLock::Lock;
    icon->SetItemIcon(sword, Equip);
    EXPECT_TRUE(IsShown(icon->Image_Lock));
    // Clearing the cell must also take away the marks, which are separate objects from the picture
    // of the item.
    icon->SetItemIcon(nullptr);
    EXPECT_FALSE(IsShown(icon->_ItemMarks->Obj_UseLevel)) << "an empty cell asks for no level";
}

TEST_F(ItemIconsTest, ANewLevelTakesTheSignFromIcons) {
    const auto seen = Templates::Make<ItemIcon_New>("ItemIcon_New", canvas),
               hidden = Templates::Make<ItemIcon_New>("ItemIcon_New", canvas);
    // One level above the player is the smallest difference that brings the sign, so a single
    // level gained has to remove it.
    Row(Sword).iItem_UseLimitLevel = me->level + 1;
    for (const auto& icon : {seen, hidden}) {
        icon->SetItemIcon(Own(Sword));
        ASSERT_TRUE(IsShown(icon->_ItemMarks->Image_NotWearable));
    }
    // This icon is switched off before the news is told and can't be relied on to hear it. It must
    // check the level again when it is shown.
    hidden->Object().SetActive(false);
    ++me->level;
    News::Tell(Refresh::Level);
    EXPECT_FALSE(IsShown(seen->_ItemMarks->Image_NotWearable));
    hidden->Object().SetActive(true);
    EXPECT_FALSE(IsShown(hidden->_ItemMarks->Image_NotWearable));
}

// Icons are used again for other things. Each way of filling one has to reset what the way before
// has set, and the test moves from a damaged rare sword to things without damage or rank.
TEST_F(ItemIconsTest, IconsForgetTheItemBefore) {
    auto icon = Templates::Make<ItemIcon_New>("ItemIcon_New", canvas);
    Row(Sword).iItem_ItemRank = ToInt(enum_ItemRank_Harvolen::Rare);
    auto sword = Own(Sword);
    sword->bDamage = true;
    icon->SetItemIcon(sword);
    EXPECT_TRUE(IsShown(icon->_ItemMarks->_Image_Damage));
    icon->SetDirectly_Goods(enum_CostType::Coin, 5);
    EXPECT_FALSE(IsShown(icon->_ItemMarks->_Image_Damage)) << "coins don't break";
    // The sword is set once more so that the rare rank is there before the next call has to clear
    // it.
    icon->SetItemIcon(sword);
    icon->SetDirectly("Icon_Relic", 1, AtlasType::BundleUIAtlas);
    EXPECT_EQ(icon->GradeBg_Rank, ToInt(enum_ItemRank_Harvolen::Normal)) << "not that of the sword";

    // An unknown number must leave an empty icon, without the picture or the rank effect of the
    // relic or the sword.
    icon->SetItemIcon(4'000'000, false, 1, enum_ItemIcon_Type::Basic); // there is no item with this number
    EXPECT_EQ(icon->_E_SettingType, ItemIcon_New_enum_SettingType::None);
    EXPECT_FALSE(IsShown(icon->Image_ItemIcon) || IsShown(icon->EFF_Rank));
}

// A cell with potions, which can be drunk every three seconds.
class ItemCellsTest : public ItemsFixture {
protected:
    void SetUp() override {
        ItemsFixture::SetUp();
        cell = Templates::Make<ListItem_Item_S>("ListItem_Item_S", canvas);
        potion = Own(Potion);
        cell->itemIcon->SetItemIcon(potion);
        // The time is in milliseconds, while the cell counts down in seconds.
        Row(Potion).iItem_ReuseTime = 3000;
        // No group is set, so the wait belongs to this potion alone and the cell uses its own
        // overlay rather than the shared one.
        Row(Potion).iItem_ShareReuseTime = 0;
    }
    // The wait has to be registered first, because SetCool reads it from the game to start the
    // countdown.
    void Drink() {
        Game().ItemCoolRegist(Potion);
        cell->SetCool();
    }
    Ref<ListItem_Item_S> cell;
    std::shared_ptr<ItemLiveData_New> potion;
};

TEST_F(ItemCellsTest, CountDownTheirItemsWait) {
    Drink();
    App::RunFrame(0.02);
    // After 0.02 of 3 seconds 2.98 are left, which is shown rounded up as 3. The overlay is still
    // filled to about 0.99.
    EXPECT_EQ(ShownText(cell->_Text_Time), "3");
    EXPECT_NEAR(cell->_image_CoolTime_Own->FillAmount(), 1, 0.02f);
    // Together with the first frame this makes 2.62 seconds. Less than one second is left, and the
    // text changes to a decimal. Only its beginning is compared, since the digits depend on the
    // exact frame.
    App::RunFrames(130, 0.02);
    EXPECT_EQ(ShownText(cell->_Text_Time).substr(0, 2), "0.");
    // Another half second brings the total to 3.12, past the end, and both the text and the
    // overlay must be gone.
    App::RunFrames(25, 0.02);
    EXPECT_EQ(ShownText(cell->_Text_Time), "");
    EXPECT_FALSE(IsShown(cell->_image_CoolTime_Own));
}

TEST_F(ItemCellsTest, CountDownTheRestOfItsLife) {
    Row(Potion).iItem_UsageType = 1; // the item has a time limit
    for (auto [left, text] : std::initializer_list<std::pair<int, const char*>>{
             {45, "45초"}, {125, "2분 5초"}, {1505, "25분"}, {7300, "2시간"}, {90'000, "(hidden)"}, {-5, "(hidden)"}}) {
        // The item stores the moment of its end in seconds. Smaller units drop out as the rest
        // grows: 125 gives 2 minutes and 5 seconds, 1505 only 25 minutes, 7300 only 2 hours. With
        // 25 hours left, or when the time is over, nothing is shown.
        potion->delTimeStemp = Game().GetTImestampNowRealTime() + left;
        cell->SetRemainTime();
        EXPECT_EQ(ShownText(cell->_Text_RemainTime), text) << left;
    }
}

TEST_F(ItemCellsTest, ShowNoRestOfLifeBelowTheFrameOfTheChosenItem) {
    manager->Image_Select_ListItem = SceneObject::Create("Frame"); // it comes from a pool, which this test doesn't have
    Row(Potion).iItem_UsageType = 1;
    potion->delTimeStemp = Game().GetTImestampNowRealTime() + 7300;
    // The cell compares this key with the chosen number, so without it the cell wouldn't know that
    // it is the chosen one.
    cell->UlDataKey = potion->unique;
    cell->StartRemainTimeUpdate();
    // First the potion itself is chosen, then nothing, as 0 is no item. The text has to come back
    // in the second round.
    for (const auto& [chosen, text] : {std::pair<uint64_t, const char*>{potion->unique, "(hidden)"}, {0, "2시간"}}) {
        cell->FollowChoice(chosen);
        // Two seconds make sure that at least one of these updates runs, which must not bring the
        // text back while the frame is there.
        Pass(2); // it is written anew each second
        EXPECT_EQ(ShownText(cell->_Text_RemainTime), text);
    }
}

TEST_F(ItemCellsTest, ShowWhichItemsWaitTogether) {
    // This leaves the potion's own overlay on the cell, so that there is something for the sword
    // to clear.
    Drink();
    Row(Sword).iItem_ReuseTime = 3000;
    Row(Sword).iItem_ShareReuseTime = 7; // the number of a group
    Game().ItemCoolRegist(Sword);
    cell->itemIcon->SetItemIcon(Own(Sword));
    // The sword belongs to a group, so the cell must switch to the shared overlay and also hide
    // the other one.
    cell->SetCool();
    EXPECT_TRUE(IsShown(cell->_image_CoolTime_Share));
    EXPECT_FALSE(IsShown(cell->_image_CoolTime_Own)) << "that of the item before";
}

TEST_F(ItemIconsTest, LayoutsMarkWhatIsBoughtAutomatically) {
    // The usual icon has no such mark. This layout takes the usual one and adds the picture,
    // hidden at first, under the name of the field it fills.
    Templates::SetLayout("MarkedIcon", "ItemIcon_New\n  Image_AutoBuy hidden size=20,20\n");
    const auto icon = Templates::Make<ItemIcon_New>("MarkedIcon", canvas);
    // The argument is true in all three rounds, yet the mark goes on, off and on again: each call
    // turns it over.
    for (const bool isShown : {true, false, true}) {
        icon->Set_AutoBuy(true);
        EXPECT_EQ(IsShown(icon->Image_AutoBuy), isShown);
    }
    icon->SetItemIcon(Own(Potion));
    EXPECT_FALSE(IsShown(icon->Image_AutoBuy)) << "that was another item";
}
