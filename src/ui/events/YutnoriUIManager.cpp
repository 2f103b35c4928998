/*
 * Shows the counts, the rewards and the sticks of the board game. The texts and pictures are read
 * from the event's record and table, so after a change of the record UIUpdate is enough to renew
 * them. The sticks pass control on: ResultYutnoriAnimation stores a result and a callback, and
 * OnAnimationComplete hands the one to the other, which lets YutnoriManager start the walk.
 */
#include "ui/events/YutnoriUIManager.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Skeleton.h"
#include "game/GameMain.h"
#include "game/records/EventRecords.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/events/EventPageTables.h"
#include "ui/events/EventPages.h"
#include "ui/events/YutnoriRewardCon.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_Yutnori, Component, FIELDS(itemIcon_New), ACTIONS())
COMPONENT(YutnoriUIManager, Component,
          FIELDS(Text_ClearCount, Text_BasicChallenge, Image_YutnoriHorse, listItem_Yutnoris, _Player, Image_None,
                 _RewardChangeBtn, RewardIcon, Skelton_Yut, Yutnori_Completed, Obj_NextHorse, Text_Throw),
          ACTIONS(GameComplted_Delay, ClickChallengeCount, SelectYutnoriHorse))
OPTIONAL(YutnoriUIManager, SelectYutnoriHorse) // for layouts with several pieces

static std::string WithCount(const char* key, const std::string& count) {
    return ReplaceAll(Words(key), "<COUNT>", count);
}

// A kind that gives nothing leaves the icon as it was, so the caller has to see to its earlier
// state.
static void ShowIfGiven(const Ref<ItemIcon_New>& icon, enum_CoinType kind, int item, bool isBound, int count) {
    if (EventPages::IsGiven(kind)) UIManager::instance->SetCoinItemIcon(icon, kind, item, isBound, count);
}
void ShowYutnoriReward(const Ref<ItemIcon_New>& icon, const _TextData_YutnoriEventInfo& reward) {
    ShowIfGiven(icon, enum_CoinType{reward.iReward_Type}, reward.iReward_itemIndex, reward.bReward_boundType,
                reward.iReward_Value);
}

// --- The board and the counts

void ListItem_Yutnori::Setting(enum_CoinType kind, int i32Key, bool bBoundType, int i32Value) {
    itemIcon_New->Init();
    ShowPart(itemIcon_New, true);
    ShowIfGiven(itemIcon_New, kind, i32Key, bBoundType, i32Value);
    // Comes after the icon is filled, so that filling it can't leave the background shown.
    ShowPart(itemIcon_New->Image_GradeBg, false);
}
void YutnoriUIManager::RewardItemSetting() {
    int place = 0;
    // Stations are filled in the order of the table's rows, whatever their index, until either the
    // rows or the stations run out.
    for (const auto& [index, row] : TextDataHolder::GetTextData_YutnoriEventInfo().m_dicTextData_YutnoriEventInfo) {
        if (!listItem_Yutnoris.Has(place)) break;
        ListItem_Yutnori& station = *listItem_Yutnoris[place++];
        ShowPart(station.itemIcon_New, false);
        station.Setting(enum_CoinType{row->iReward_Type}, row->iReward_itemIndex, row->bReward_boundType,
                        row->iReward_Value);
    }
}

void YutnoriUIManager::UISetting() {
    UIUpdate(UpdateType::ALL);
    RewardItemSetting();
    LaySticksDown();
}
// Each type renews one part and ALL renews the three of them. The rewards on the stations aren't
// among these; UISetting fills them when the page opens.
void YutnoriUIManager::UIUpdate(UpdateType type) {
    using enum UpdateType;
    if (type == COMPLETE || type == ALL) CompletedSetting();
    if (type == CHALLENGECOUNT || type == ALL) ChallengeCountSetting();
    if (type == SELECTREWARD || type == ALL) SelectRewardCheck();
}
void YutnoriUIManager::CompletedSetting() {
    Text_ClearCount->SetText(
        WithCount("UI.EVENT.YUTNORI.COMPLETED", std::to_string(Game().YutnoriEventData_->iCompletedValue())));
}
void YutnoriUIManager::ChallengeCountSetting() {
    const YutnoriEventData& event = *Game().YutnoriEventData_;
    // The two kinds of throws are shown as one sum: 2 basic and 3 added ones appear as 5.
    Text_BasicChallenge->SetText(
        WithCount("UI.EVENT.YUTNORI.PLAY_COUNT", TimesLeftText(event._i32BasicChallenge + event._i32AddChallenge)));
}
void YutnoriUIManager::SelectRewardCheck() {
    const bool isChosen = Game().YutnoriEventData_->_i32SelectReward >= 0;
    ShowPart(Image_None, !isChosen);
    ShowPart(_RewardChangeBtn, !isChosen);
    ShowPart(RewardIcon, isChosen);
    ShowPart(Obj_NextHorse, !isChosen); // shown at the start, where every lap begins
    // Until a reward is chosen, the piece stays hidden and Obj_NextHorse is shown at the start
    // instead.
    if (!isChosen) return ShowPart(_Player, false);
    const auto* row = YutnoriRewardCon::Chosen();
    if (!row) return;
    ShowYutnoriReward(RewardIcon, *row);
    if (row->iReward_itemIndex == -1) Log::Info("존재하지 않는 아이템 입니다.");
    ShowPart(_Player, true);
}

// --- The sticks

void YutnoriUIManager::Created() {
    if (!Skelton_Yut) return;
    // One listener serves all throws, since it looks up the stored callback only when an animation
    // ends.
    Skelton_Yut->Completed.Add([this](int, const std::string&) { OnAnimationComplete(); });
    Skelton_Yut->ClearTracks();
}
void YutnoriUIManager::LaySticksDown() {
    // The empty callback means that nothing follows this animation, and it also drops one that
    // still waited.
    ResultYutnoriAnimation(Idle, nullptr);
}
void YutnoriUIManager::ResultYutnoriAnimation(int i32Result, AnimationEndEvent callback) {
    // One for each YutBoard::Fall, and that of Idle.
    static constexpr std::array names{"do", "gae", "gur", "uu", "mo", "back_do", "idle"};
    // The result is the index of the name: 0 plays "do", 5 "back_do" and 6 "idle". The check
    // covers only the number of names, so their order has to be kept by hand.
    static_assert(names.size() == Idle + 1);
    // The result and the callback are stored before the animation starts, because
    // OnAnimationComplete reads both and may run before this method returns.
    iYutResult = i32Result;
    AnimationEnd = std::move(callback);
    // A negative result turns into a huge number here, so the single comparison below rules out
    // results on both sides of the range.
    const auto place = static_cast<size_t>(i32Result);
    const auto throws = Split(Words("UI.YUTNORI.THROWS"), "|");
    WriteText(Text_Throw, throws.Has(i32Result) ? throws[i32Result] : "");
    const float length = Skelton_Yut->SetAnimation(0, place < names.size() ? names[place] : "", false);
    if (length <= 0) OnAnimationComplete(); // without an animation, the piece moves at once
}
void YutnoriUIManager::OnAnimationComplete() {
    if (const AnimationEndEvent ended = AnimationEnd) ended(iYutResult); // a copy, since it may start another animation
}

// --- The end of a lap

void YutnoriUIManager::GameComplted(bool bActive) {
    ShowPart(Yutnori_Completed, bActive);
    // The method is called by its name after two seconds, so whoever renames it must change this
    // string too.
    if (bActive) After("GameComplted_Delay", 2);
}
void YutnoriUIManager::GameComplted_Delay() {
    GameComplted(false);
    // The number of complete laps and the choice of a reward are renewed here, after the notice. A
    // press that hides the notice early doesn't call this off.
    UIUpdate(UpdateType::ALL);
}

// --- Presses

void YutnoriUIManager::ClickChallengeCount() {
    UIManager::instance->ConfirmWin_Explain(Words("UI.YUTNORI.GET_CHALLENGE_COUNT_CONTENT"),
                                            Words("UI.YUTNORI.GET_CHALLENGE_COUNT_TITLE"), nullptr);
}
void YutnoriUIManager::SelectYutnoriHorse(int iSelect) {
    for (const Ref<Image>& horse : Image_YutnoriHorse) horse->SetColor(Color::White); // its picture's own colours
    // -1 only resets the colours; any other number shows the same piece, _Player.
    if (iSelect != -1) ShowPart(_Player, true);
}
