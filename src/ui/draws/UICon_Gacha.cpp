/*
 * Leads a draw from its arrival to the closing of the window. Open stores it in draw, which the
 * other methods read, and either hands it to _Cards or starts a show through OpenPerformance. The
 * show ends in SetResult, which fills _ResultCon and calls ResultsShown, where the music stops and
 * the asker is told. Open may run again while the window is still open, so it resets what the last
 * draw has left. Close settles the draw and then brings back the field, the shop or the quest.
 */
#include "ui/draws/UICon_Gacha.h"

#include "engine/ClassInfo.h"
#include "engine/Random.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/Settings.h"
#include "map/MapSounds.h"
#include "requests/NetworkMain.h"
#include "ui/draws/Drawn.h"
#include "ui/draws/GachaPerformance.h"
#include "ui/draws/GachaResultCon.h"
#include "ui/draws/ResultOpenPerformance.h"
#include "ui/draws/UICon_Confirm_Gacha.h"
#include "ui/growth/synthesis/SynthesisCon_Interface.h"
#include "ui/growth/synthesis/SynthesisCounts.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/rewards/GainedStats.h"
#include "ui/stones/UICon_Confirm_AutoGemSynthesis.h"
#include "world/PC.h"
#include "world/camera/BasicCameraFollow.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Gacha, UICon, FIELDS(_PerformanceList, _ResultCon, _Cards, _ResultOpenPerformance, _Image_Vinetic),
          ACTIONS(EscapeFirst, ClickReGacha, ClickAutoReGacha, ReOpen_Shop, ClickAutoGachaCancle, AutoReGacha))
OPTIONAL(UICon_Gacha, AutoReGacha)

namespace {
// What this window does differently for each kind of pieces. RedrawKinds.h has those that can be drawn again.
struct DrawnKind {
    const char* Icon = "Item_Box_01";       // the show before the results has it in its middle
    std::optional<RewardType> Counted = {}; // the reward to which draws of this kind count

    // Kinds without a case keep the usual box and count towards no reward, so RefreshCounts asks
    // for nothing.
    static DrawnKind Of(GachaType type) {
        switch (type) {
        case GachaType::ZODIAC: return {.Counted = RewardType::ZodiacStone};
        case GachaType::SUHO: return {"Item_Egg", RewardType::Suho};
        case GachaType::TRANSFORM: return {"Item_Scroll_Mask", RewardType::Transform};
        case GachaType::MAPAE: return {.Counted = RewardType::Mapae};
        case GachaType::GEM: return {.Counted = RewardType::Gem};
        default: return {};
        }
    }
};
} // namespace

void UICon_Gacha::Created() {
    UICon::Created();
    _ResultCon->_UICon_Gacha = this;
    for (const Ref<GachaPerformance>& performance : _PerformanceList) ShowPart(performance, false);
}

// --- The show

void UICon_Gacha::Open(const ShownDraw& newDraw) {
    // Must come before UICon::Open: CoverShop tells a first opening from a following draw by
    // whether this window is still hidden.
    CoverShop();
    UICon::Open();
    // The results are here, so the buttons for another draw work again.
    _IsSendGacha = false;
    draw = newDraw;
    ShowPart(_ResultCon, false);
    ShowPart(_Cards, false);
    ShowPart(_ResultOpenPerformance, false);
    ShowPart(_Image_Vinetic, true);
    for (const Ref<GachaPerformance>& performance : _PerformanceList) ShowPart(performance, false);

    if (const auto& camera = Game().basicCameraFollow) camera->SetUIPostprocess(false);
    music.Play("Sound_Gacha_BGM", true);
    HearField();
    if (ShowsCards())
        _Cards->ConfirmGacha(draw);
    else
        OpenPerformance();
}
// Hides the shop while draws are shown. In a run of purchases it is hidden already, and bCashStore stays true.
void UICon_Gacha::CoverShop() {
    // An open shop is hidden and noted. Without one, the note is dropped only if this window was
    // closed; during a run it stays, or Close wouldn't bring the shop back.
    if (UIManager::instance->IsUIConActive(enum_UICon::UICon_CashShop)) {
        ShowShop(false);
        Game().UIOpenSoundControl(false);
        bCashStore = true;
    } else if (!Object().ActiveInHierarchy()) {
        bCashStore = false;
    }
}
// The cards that the player turns himself aren't used in a run of draws, which goes on by itself.
bool UICon_Gacha::ShowsCards() const {
    return Settings::ETC_GachaCards.IsOn() && !UIManager::instance->SkipsDrawShows();
}
// The layout names its shows like "B_2": the letter is one of three beginnings, the number rises with the best grade.
static std::string ShowFor(int bestGrade, bool isAnyWay) {
    // Range leaves out its upper end, so the index is 0, 1 or 2. Without isAnyWay the way is A,
    // and a best grade below Great then gives "A_1".
    const char way = isAnyWay ? "ABC"[Random::Range(0, 3)] : 'A';
    const int promise = bestGrade < Drawn::Great ? 1 : bestGrade == Drawn::Great ? 2 : 3;
    return fmt::format("{}_{}", way, promise);
}
void UICon_Gacha::OpenPerformance() {
    int best = 0;
    for (int index : draw.iReusltList)
        if (index != 0) best = std::max(best, Drawn::GradeOf(draw.enGacha_Type, index));
    const bool skipsShow = UIManager::instance->SkipsShow(GachaResultCon::SkipsShows());
    const std::string title = skipsShow ? "NonePerformance" : ShowFor(best, draw._Reversal);
    // Cleared first, or the show of the last draw would play again when no title matches. A title
    // that isn't in the list leads straight to the results.
    _CurrentPerformance = nullptr;
    for (const Ref<GachaPerformance>& performance : _PerformanceList)
        if (performance->Title == title) _CurrentPerformance = performance;
    if (!_CurrentPerformance) return SetResult(); // without a show, the results appear at once
    ShowPart(_CurrentPerformance, true);
    _CurrentPerformance->Open(
        [this] { SetResult(); },
        UIManager::instance->GetSprite(DrawnKind::Of(draw.enGacha_Type).Icon, AtlasType::BundleIconAtlas));
}
void UICon_Gacha::SetResult() {
    ShowPart(_CurrentPerformance, false);
    ShowPart(_ResultCon, true);
    _ResultCon->SetResultList(draw);
    // In a run without shows nobody needs to turn the cards, so they are opened at once.
    if (UIManager::instance->SkipsDrawShows()) _ResultCon->ClickAllOpen();
    ResultsShown();
}
void UICon_Gacha::ResultsShown() {
    ShowPart(_Image_Vinetic, false);
    Game().StopBGM();
    // Calls a copy, since the call may lead to Open, which replaces draw and with it the function
    // that is running.
    if (const Delegate_GachaReceive call = draw._GachaResult) call();
}
void UICon_Gacha::ShowLarge(GachaType type, int index) {
    _ResultOpenPerformance->Open(type, index);
}

// --- Closing

SynthesisCon_Interface* UICon_Gacha::SynthesisPanel() const {
    // Gives null both when JoinedOn is empty and when it is something other than a synthesis
    // panel, so callers must check.
    return dynamic_cast<SynthesisCon_Interface*>(draw.JoinedOn.Get());
}
void UICon_Gacha::RefreshCounts() {
    const std::optional<RewardType> counted = DrawnKind::Of(draw.enGacha_Type).Counted;
    if (counted == RewardType::Mapae) // for the others this was asked when the results came
        Game().networkMain->Request_Synthesis_FullStack_Count(ToInt(RewardType::Mapae));
    else if (counted)
        SynthesisFullstackUpdate(*counted);
    // Gems pass through both parts: their count is refreshed above, and then the results of
    // automatic synthesis are flushed.
    if (draw.enGacha_Type == GachaType::GEM) UICon_Confirm_AutoGemSynthesis::FlushResult();
}
void UICon_Gacha::HearField() {
    for (const Ref<Object_SoundPlay>& sound : Game()._ObjectSoundList)
        if (sound) sound->SetBGMSound();
}
void UICon_Gacha::Close() {
    // The order matters: the draw is settled while its data is still in use, the field's sounds
    // are set once the window has closed, and the stats and delayed rewards come after LeadBack,
    // so that they follow the shop or quest it opens.
    SettleDraw();
    if (Game().basicCameraFollow) Game().basicCameraFollow->SetUIPostprocess(true);
    music.End();
    UICon::Close();
    LeadBack();
    UIManager& windows = *UIManager::instance;
    windows._bGachaUIOpen = false;
    TellStats();
    HearField();
    RefreshCounts();
    if (!windows._List_RewardData.Empty()) windows.RewardDelaySaveCall();
}
void UICon_Gacha::SettleDraw() {
    Game().ForgetSummonBox();
    UIManager::instance->EndDraws();
    // Refreshes the panel only while it is on the screen. JoinedOn can be used here because a
    // panel was found through it.
    if (SynthesisCon_Interface* panel = SynthesisPanel(); panel && draw.JoinedOn->Object().ActiveInHierarchy())
        panel->PageReset_AfterSynthesis();
    if (const Delegate_GachaReceive call = draw.Closed) call();
}
void UICon_Gacha::LeadBack() {
    const Ref<PC> me = OwnCharacter();
    // A missing character counts as alive; only a dead one keeps the shop closed. The note is
    // cleared in either case, so it can't carry over to a later draw.
    const bool leadsToShop = bCashStore && (!me || me->deadOrAlive != DeadOrAlive::DEAD);
    bCashStore = false;
    if (leadsToShop) ShowShop(true);
    if (Game()._bQuestComplete)
        if (const auto& quests = UIManager::instance->BaseScreenUI_->questTapCon) quests->ClickMainQuest();
}
void UICon_Gacha::TellStats() {
    UIManager& windows = *UIManager::instance;
    if (windows._iUIStatRewardDelay())
        windows.Confirm_Win_StatReward({windows._enum_StatRewardType, windows._Dic_RewardStat});
}
