// How the player uses soul fires.
#include "ui/items/ItemsFixture.h"

#include "engine/ui/Button.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "game/player/PlayData.h"
#include "protocol/Growth.h"
#include "protocol/enums/GrowthActions.h"
#include "tables/ResultCodes.h"
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_SoulFire.h"
#include "ui/framework/widgets/Button_Type1.h"
#include "ui/growth/soulfire/SoulFIreInfoCon.h"
#include "ui/growth/soulfire/SoulFireDetailCon.h"
#include "ui/growth/soulfire/UICon_SoulFire.h"
#include "ui/rewards/UICon_Confirm_StatReward.h"

namespace {
constexpr int Seed = 3551, Oil = 3552;

class SoulFireTest : public ItemsFixture {
protected:
    enum { Raise, Refine }; // what the window shows of a fire
    static constexpr int Complete = UICon_SoulFire::StepCount;
    bool SeesReward() { return manager->IsUIConActive(enum_UICon::UICon_Confirm_StatReward); }
};

SP_SOULFIRE_ENFORCE Answer(int type, int result, int fire, int step, int level = 0) {
    SP_SOULFIRE_ENFORCE answer;
    answer._i32Type = type;
    answer._i32Result = result;
    answer._i32SoulFireNumber = fire;
    answer._i32EnforceNumber = step;
    answer._i32EnchantResult = level;
    return answer;
}
} // namespace

TEST_F(SoulFireTest, AFireIsRaisedByItselfUntilSomethingRunsShort) {
    const auto seeds = Own(Seed, 0, 1);
    const auto window = Open<UICon_SoulFire>(enum_UICon::UICon_SoulFire);
    const SoulFIreInfoCon& info = *window->_SoulFIreInfoCon;
    EXPECT_EQ(info._ItemCountText->GetText(), "1 / 1");
    EXPECT_TRUE(info._EnchantButton->_Enable_True_Object->ActiveSelf());
    seeds->itemLock = ItemLock::Lock;
    window->_SoulFIreInfoCon->CheckItem();
    EXPECT_FALSE(info._EnchantButton->_Enable_True_Object->ActiveSelf()) << "locked things aren't taken";
    seeds->itemLock = ItemLock::UnLock;
    window->_SoulFIreInfoCon->CheckItem();
    ASSERT_TRUE(Tap(&info._AutoEnchantButton->Object()));
    App::RunFrames(5);
    EXPECT_TRUE(Sent().Empty()) << "it asks first";
    window->ClickMessageSkipButton();
    window->ClickEnchantButton();
    const auto request = Sent<CP_SOULFIRE_ENFORCE>();
    EXPECT_EQ(request._i32SoulFireNumber, 1);
    EXPECT_EQ(request._i32EnforceNumber, 1);

    // A try that fails changes nothing and shows no reward. A try that succeeds shows what the step gives.
    ShowToasts();
    Arrives(Answer(SoulFireTry::Raise, ENUM_ALL_ERROR_SOULFIRE_REFORCE_FAIL, 1, 1));
    Pass(1.2f);
    EXPECT_FALSE(SeesReward());
    EXPECT_TRUE(HasToast("TextData.ErrorMsg.Message.554"));
    EXPECT_FALSE(window->_ScreenLockObject->ActiveSelf());
    seeds->qtx = 0;
    Arrives(Answer(SoulFireTry::Raise, SUCCESS, 1, 1));
    Pass(1.3f);
    EXPECT_TRUE(SeesReward());
    EXPECT_EQ(info._StapNameText->GetText(), "붉은 혼불 2단계");
    EXPECT_FALSE(info._EnchantButton->_Enable_True_Object->ActiveSelf());
}

TEST_F(SoulFireTest, SlotsAreRefinedOnceTheFireIsComplete) {
    Own(Seed, 0, 50);
    Own(Oil, 0, 50);
    PlayData& play = *Game()._PlayData;
    const auto window = Open<UICon_SoulFire>(enum_UICon::UICon_SoulFire);
    const SoulFIreInfoCon& info = *window->_SoulFIreInfoCon;
    info._Dropdown_SoulFireEnchant->SetValue(Refine);
    EXPECT_EQ(info._Dropdown_SoulFireEnchant->Value(), Raise) << "not yet";

    play._SoulFireList[0] = Complete;
    play._SoulFireCount = 150;
    play._SoulFireEnchantInfoList[0] = 10;
    info._Dropdown_SoulFireEnchant->SetValue(Refine);
    EXPECT_EQ(info._iCurrentSoulFireEnchantIndex, 1) << "the first that can rise";
    EXPECT_EQ(info._EnchantUselSoulFire_CountText->GetText(), "150 / 100");
    window->ClickMessageSkipButton();
    window->ClickEnchantButton();
    const auto request = Sent<CP_SOULFIRE_ENFORCE>();
    EXPECT_EQ(request._i32Type, SoulFireTry::Refine);
    EXPECT_EQ(request._i32EnforceNumber, 2);
    Arrives(Answer(SoulFireTry::Refine, SUCCESS, 1, 2, 0));
    Pass(1.3f);
    EXPECT_EQ(play._SoulFireEnchantInfoList[1], 1);
    EXPECT_EQ(info._iCurrentSoulFireEnchantIndex, 1) << "it stays with the slot";
    EXPECT_EQ(info._EnchantUselSoulFire_CountText->GetText(), "150 / 200");
    EXPECT_EQ(info._EnchantUselSoulFire_CountText->GetColor(), Color::Red);

    window->_SoulFIreInfoCon->SetSelectFireInfo(4);
    window->UpdateInfo();
    const auto board = window->Object().GetComponentInChildren<SoulFireDetailCon>(false);
    EXPECT_TRUE(board->_NextEffectTr->AnchoredPosition() == board->_Slot[3]->Object().Rectangle()->AnchoredPosition())
        << "the mark stays at the slot, too";
}

TEST_F(SoulFireTest, TheDotOfOpenSlotsGoesOutOnceTheyWereSeen) {
    Game()._PlayData->_SoulFireList[0] = Complete;
    const auto window = Open<UICon_SoulFire>(enum_UICon::UICon_SoulFire);
    const SoulFIreInfoCon& info = *window->_SoulFIreInfoCon;
    EXPECT_TRUE(info.RedDot->ActiveSelf());
    info._Dropdown_SoulFireEnchant->SetValue(Refine);
    info._Dropdown_SoulFireEnchant->SetValue(Raise);
    for (int update = 0; update < 3; ++update) {
        EXPECT_FALSE(info.RedDot->ActiveSelf()) << update;
        window->UpdateInfo();
    }
}

TEST_F(SoulFireTest, AFlameThatCannotBeRefinedIsBlack) {
    constexpr int Last = Complete - 1;
    (*TextDataHolder::GetTextData_SoulFire().m_dicSoulFireMapping.Find(1))[Last]->iEnchantOnOff = 0;
    Game()._PlayData->_SoulFireList[0] = Complete;
    const auto window = Open<UICon_SoulFire>(enum_UICon::UICon_SoulFire);
    window->_SoulFIreInfoCon->_Dropdown_SoulFireEnchant->SetValue(Refine);
    const auto board = window->Object().GetComponentInChildren<SoulFireDetailCon>(false);
    for (const int slot : {Last - 1, Last}) {
        EXPECT_EQ(board->_Slot[slot]->_Button->Interactable(), slot != Last) << slot;
        EXPECT_EQ(board->_Slot[slot]->_Icon->GetColor() == Color::White, slot != Last) << slot;
    }
    EXPECT_TRUE(window->Obj_Closed->ActiveSelf()) << "it is told";
}

TEST_F(SoulFireTest, TheFirstSlotToRefineIsOfTheFireThatWasRaisedLast) {
    constexpr int First = Complete; // after the slots of the first fire
    Own(Seed, 0, 50);
    Game()._PlayData->_SoulFireList[1] = Complete - 1;
    const auto window = Open<UICon_SoulFire>(enum_UICon::UICon_SoulFire);
    const SoulFIreInfoCon& info = *window->_SoulFIreInfoCon;
    window->ClickMainTab(2);
    Arrives(Answer(SoulFireTry::Raise, SUCCESS, 2, Complete));
    Pass(1.3f);
    info._Dropdown_SoulFireEnchant->SetValue(Refine);
    EXPECT_EQ(info._iCurrentSoulFireEnchantIndex, First);
}
