/*
 * Runs one window with several faces: an ordinary reward, the income of a castle, and the news or
 * result of a battle. Begin sets the face, opens the window and resets what an earlier use has
 * left; after that ShowMoney and ShowThings fill in the reward, and Reveal lets the items appear
 * one by one. Shown turns the face into the parts that are visible and decides whether a countdown
 * runs. Finish closes the window and then calls Receive.
 */
#include "ui/rewards/UICon_ConfirmWin_Reward.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/RewardIcons.h"

COMPONENT(UICon_ConfirmWin_Reward, UICon,
          FIELDS(_Image_Content, Image_RewardCoinCon, Text_MainTitle, Text_ConfirmTitle, Text_RewardTitle, RewardCon,
                 CoinLine, Image_RewardExpCon, Image_RewardContributionCon, Text_RewardCoin, Text_OccupyRewardCoin,
                 Text_Exp, Text_Contribution, OccupyLine, _Rect_CoinCon, _Rect_ExpCon, ItemIconContainer, Image_IconBg,
                 ItemIcon, Text_Countdown, Button_Confirm, _Button_CastleClose, RewardPanel, BattleStrip,
                 Text_StripTitle, Text_StripSubTitle, _Text_CastleProcess, _WorldCastleCon, _Text_WorldMunpaName,
                 _Text_WorldMunpaHP, _Text_WorldWinner, _EffDelay),
          ACTIONS(ClickConfirm, ClickCastleConfirm, ItemActvieInvoke))

static constexpr int MostPlaces = 4;

// --- Opening and closing

UICon_ConfirmWin_Reward::Parts UICon_ConfirmWin_Reward::Shown() const {
    // Parts that aren't named stay false. BattleNews, for example, counts down but has no
    // Button_Confirm, so _bCastle() is true for it; CastleIncome has the button but no countdown.
    switch (face) {
    case Face::CastleIncome: return {.HasConfirm = true};
    case Face::BattleNews: return {.ClosesByItself = true, .IsStrip = true};
    case Face::BattleResult: return {.HasTeams = true};
    case Face::Reward: break;
    }
    return {.ClosesByItself = true, .HasConfirm = true};
}

void UICon_ConfirmWin_Reward::Open() {
    RewardPopup::Open();
    // All places start hidden, because ShowPlaces shows them one at a time.
    for (const Ref<SceneObject>& place : Image_IconBg) ShowPart(place, false);
    ShowPart(ItemIconContainer, false);
    ShowFace();
}
void UICon_ConfirmWin_Reward::ShowFace() {
    const Parts shown = Shown();
    ShowPart(RewardPanel, !shown.IsStrip);
    ShowPart(BattleStrip, shown.IsStrip);
    ShowPart(Shade, !shown.IsStrip || Game()._bUIOpened);
    ShowPart(Button_Confirm, shown.HasConfirm);
    ShowPart(Button_Confirm->Parent(), shown.HasConfirm);
    ShowPart(_Button_CastleClose, shown.HasTeams);
    ShowPart(_WorldCastleCon, shown.HasTeams);
    // Without a countdown nobody calls ShowTimeLeft, so the button gets its words here, without a
    // number.
    if (!shown.ClosesByItself) Text_Countdown->SetText(Words("UI.CONFIRM.REWARD.DOWNTIME"));
}
void UICon_ConfirmWin_Reward::OpenSound() {
    PlayFanfare();
}
void UICon_ConfirmWin_Reward::Close() {
    // An Open that doesn't come through Begin then finds the face of an ordinary reward.
    face = Face::Reward;
    CancelDelayed(CastleClock);
    CancelDelayed("ItemActvieInvoke");
    UICon::Close();
}

void UICon_ConfirmWin_Reward::Finish() {
    Close();
    // Called after Close, so that a receiver which opens this window again doesn't have it closed
    // at once. Receive is emptied before the call, so a further Finish can't repeat it.
    if (auto receive = std::exchange(Receive, nullptr)) receive();
}
void UICon_ConfirmWin_Reward::ClickConfirm() {
    if (!_bCastle()) Finish();
}
void UICon_ConfirmWin_Reward::ClickCastleConfirm() {
    Finish();
}

void UICon_ConfirmWin_Reward::ShowTimeLeft() {
    // The countdown of battle news runs on, but its text has no number.
    if (_bCastle())
        Text_Countdown->SetText(Words("UI.CONFIRM.REWARD.CASTLE_DOWNTIME"));
    else
        RewardPopup::ShowTimeLeft();
}

void UICon_ConfirmWin_Reward::Begin(const Heading& heading, Delegate_ConfirmReceive_Reward dele) {
    CancelDelayed(CastleClock); // the window may still show the news of a castle
    // Must be set before Open, which asks Shown both for the countdown and for the visible parts.
    face = heading.Of;
    Open();
    // Items of the previous reward may still be waiting or appearing; they would show places that
    // the new reward hasn't filled.
    CancelDelayed("ItemActvieInvoke");
    Stop(_ItemIconAtiveCo);
    Receive = std::move(dele);
    _iOpenItemCount = 0;
    _Image_Content->SetSprite(UIManager::instance->GetSprite(heading.Picture, heading.Atlas));
    Text_MainTitle->SetText(heading.Title);
    Text_ConfirmTitle->SetText(heading.SubTitle);
    WriteText(Text_RewardTitle, heading.Caption);
    // The result of a battle between servers hides these lines, so they have to be shown again.
    for (const Ref<Text>& line : {Text_ConfirmTitle, Text_RewardTitle}) ShowWithBox(line, true);
    ShowPart(OccupyLine, false);
    ShowPart(RewardCon, false);
    ShowPart(Image_RewardExpCon, true);
    ShowPart(Image_RewardContributionCon, true);
}

// --- Currencies and items

void UICon_ConfirmWin_Reward::ShowMoney(int64_t sum, enum_CostType currency, int64_t experience) {
    WriteText(Text_RewardCoin, MoneyText(sum, currency));
    WriteText(Text_Exp, ExpText(experience));
    ShowPart(CoinLine, sum != 0);
    ShowPart(_Rect_CoinCon, sum != 0);
    ShowPart(Image_RewardCoinCon, sum != 0);
    ShowPart(_Rect_ExpCon, experience != 0);
    // The box is there if either amount is. With 0 coins and 500 experience only the line for
    // experience is seen; with 0 and 0 the whole box is hidden, and Reveal then doesn't wait for
    // it.
    ShowPart(RewardCon, sum != 0 || experience != 0);
    for (const Ref<RectTransform>& area : {_Rect_CoinCon, _Rect_ExpCon})
        if (area) area->RebuildNow();
}

// Continues behind the icons that are already placed. If two currencies have taken places 0 and 1
// of four, five items fill places 2 and 3 and the other three are left out.
void UICon_ConfirmWin_Reward::ShowThings(const RewardThings& things) {
    const auto& items = things._iIndexArr;
    if (items.Count() != things._iQtxArr.Count()) // somebody has filled the lists without RewardThings::Add
        Log::Info("UICon_ConfirmWin_Reward _ SetConfirm_Reward _ 세팅 오류 : 아이템 인덱스 개수와 아이템 값길이가 "
                  "다르다");
    for (const int i : InShownOrder(things))
        if (HasRoom())
            ShowRewardItem(*ItemIcon[_iOpenItemCount++], items[i], things._bItemBoundType[i], things.UpOrCount(i));
    Reveal();
}
bool UICon_ConfirmWin_Reward::HasRoom() const {
    // The layout may have fewer icons than MostPlaces; the smaller number keeps _iOpenItemCount
    // from running past ItemIcon.
    return _iOpenItemCount < std::min(MostPlaces, ItemIcon.Count());
}
// Call it after RewardCon has been shown or hidden, since the delay depends on that.
void UICon_ConfirmWin_Reward::Reveal() {
    // shown before its icons, so that the window doesn't change its height
    ShowPart(ItemIconContainer, _iOpenItemCount > 0);
    // Items appear after the coins and the experience. Without those they appear at once.
    if (_iOpenItemCount > 0) After("ItemActvieInvoke", IsShown(RewardCon) ? _EffDelay : 0);
}
// Reveal, Begin and Close refer to this method by its name in a string, so a new spelling has to
// reach all of them.
void UICon_ConfirmWin_Reward::ItemActvieInvoke() {
    Stop(_ItemIconAtiveCo);
    Start(_ItemIconAtiveCo, ShowPlaces());
}
Routine UICon_ConfirmWin_Reward::ShowPlaces() {
    // With four items the places appear at 0, 0.2, 0.4 and 0.6 seconds, each followed by its sound
    // 0.2 seconds later.
    for (int i = 0; i < std::min(_iOpenItemCount, Image_IconBg.Count()); ++i) {
        ShowPart(Image_IconBg[i], true);
        co_await Seconds(0.2f);
        Play_Sound("EFF_Sound_Quest_Reward_item_1");
    }
}
