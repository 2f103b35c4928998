// The icons of things in the older windows.
#include "ui/older/OlderItemsFixture.h"

#include "game/texts/CountTexts.h"
#include "protocol/enums/OlderWindows.h"
#include "ui/items/ItemMarks.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/ItemIconSimpleExplain.h"
#include "ui/older/items/OlderItems.h"

using OlderIconsTest = OlderItemsFixture;

// The icon is set again after each change to the item, since that is when its marks are drawn.
TEST_F(OlderIconsTest, AnIconShowsItsMarks) {
    const auto icon = Templates::Make<ItemIcon>("ItemIcon", canvas);
    const auto hat = Own(Hat), potions = Own(Potion);
    icon->SetItemIcon(hat);
    // At step 0 the text is still there but empty. It isn't hidden, as it is for a potion without
    // a count.
    EXPECT_TRUE(IsShown(icon->Text_Up));
    EXPECT_EQ(icon->Text_Up->GetText(), "");
    hat->reinforcement = 3;
    Wear(hat, ItemEquipPos_New::ITEM_POS_CAP);
    icon->SetItemIcon(hat);
    EXPECT_EQ(icon->Text_Up->PlainText(), "+3");
    EXPECT_TRUE(IsShown(icon->Image_Equip));
    // With this argument the mark of worn things is left out, although the hat is still worn.
    icon->SetItemIcon(hat, OwnMark::Worn);
    EXPECT_FALSE(IsShown(icon->Image_Equip));
    EXPECT_FALSE(IsShown(icon->_ItemMarks->_Image_Damage));
    hat->bDamage = true;
    icon->SetItemIcon(hat);
    EXPECT_TRUE(IsShown(icon->_ItemMarks->_Image_Damage));
    // The same icon showed a damaged hat just before, so it must drop that mark for the next item.
    icon->SetItemIcon(potions);
    EXPECT_FALSE(IsShown(icon->_ItemMarks->_Image_Damage));
    EXPECT_EQ(icon->Text_Up->PlainText(), "1");
    // Here the icon gets only a kind and a number. For a potion the number is a count, and 0 hides
    // it; for a hat it is the step, so 5 becomes +5.
    icon->SetItemIcon(Potion, 0, true);
    EXPECT_FALSE(IsShown(icon->Text_Up));
    icon->SetItemIcon(Hat, 5, true);
    EXPECT_EQ(icon->Text_Up->PlainText(), "+5");
}

TEST_F(OlderIconsTest, AnIconMarksWhatIsAboveTheOwnLevelOrForAnotherClass) {
    const auto icon = Templates::Make<ItemIcon>("ItemIcon", canvas);
    const auto hat = Own(Hat);
    // Classes are bits, and any bit but the player's own will do for another class.
    const int ownBit = ToInt(me->_JobBit()), otherBit = ownBit == 1 ? 2 : 1;
    for (const auto& [jobs, isRefused] : {std::pair(ownBit, false), {otherBit, true}, {ownBit | otherBit, false}}) {
        Row(Hat).iItem_Job = jobs;
        // A level equal to the player's is enough, and one above is marked. The two marks don't
        // depend on each other, so all six pairs are tried.
        for (const int above : {0, 1}) {
            Row(Hat).iItem_UseLimitLevel = me->level + above;
            icon->SetItemIcon(hat);
            EXPECT_EQ(IsShown(icon->_ItemMarks->Image_NotWearable), above > 0) << jobs << " and " << above;
            EXPECT_EQ(IsShown(icon->_ItemMarks->Image_Ristricted), isRefused) << jobs << " and " << above;
        }
    }
    // The last round left the hat one level above the player, so the sign is there for Init to
    // clear.
    EXPECT_TRUE(IsShown(icon->_ItemMarks->Obj_UseLevel));
    icon->Init();
    EXPECT_FALSE(IsShown(icon->_ItemMarks->Obj_UseLevel)) << "an empty cell asks for no level";
}

TEST_F(OlderIconsTest, AnIconCountsTheLastHourOfWhatEnds) {
    const auto icon = Templates::Make<ItemIcon>("ItemIcon", canvas);
    const auto potions = Own(Potion);
    Row(Potion).iItem_UsageType = 1; // the item has a time limit
    const uint32_t now = Game().GetTImestampNowRealTime();
    // Whole minutes count: 60 minutes and 20 seconds still belong to the last hour, and 61 minutes
    // don't. The 20 seconds keep a slow run from slipping into the minute before.
    const std::pair<uint32_t, bool> ends[] = {
        {now + 60 * 60 + 20, true}, {now + 61 * 60 + 20, false}, {now - 5, false}};
    for (const auto& [end, isShown] : ends) {
        potions->delTimeStemp = end;
        icon->SetItemIcon(potions);
        EXPECT_EQ(IsShown(icon->Text_1Day), isShown) << end - now;
    }
    potions->delTimeStemp = now + 20 * 60 + 20;
    icon->SetItemIcon(potions);
    // The end moves to 15 minutes and 20 seconds from now, and the icon isn't set again. It has to
    // notice within the 1.5 seconds of these frames.
    potions->delTimeStemp -= 5 * 60;
    App::RunFrames(3, 0.5);
    EXPECT_EQ(icon->Text_1Day->GetText(), "15분") << "it goes on while the icon is seen";
}

TEST_F(OlderIconsTest, AnIconOfMoneyTellsItsName) {
    const auto icon = Templates::Make<ItemIcon>("ItemIcon", canvas);
    icon->SetMoney(CostType::Coin, 50, MoneyDigits::Whole);
    icon->ClickItemIcon();
    App::RunFrames(2);
    EXPECT_EQ(root->ItemIconSimpleExplain_->Text_SimpleExplain->GetText(), "엽전 50");
    // A picture and a text name no kind of money, so there is nothing to explain, and the
    // explanation from the click before must not stay.
    icon->SetDirectly("Icon_Star", "50");
    icon->ClickItemIcon();
    App::RunFrames(2);
    EXPECT_FALSE(IsShown(root->ItemIconSimpleExplain_->SimpleExplain));
}
