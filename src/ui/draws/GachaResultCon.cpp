/*
 * Lays the results of a draw out as closed cards and follows them until the last one is open.
 * SetResultList keeps the results in _ResultList, from which Cards() derives the cards in use, and
 * then starts two routines: one ends the effect with which the cards appear, the other checks the
 * cards frame by frame. The button for all cards starts a third routine, held in `opening`; while
 * it runs, the other two leave the lock and the buttons to it. When it has ended and all cards are
 * open, ButtonCheck decides what comes next.
 */
#include "ui/draws/GachaResultCon.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Animation.h"
#include "game/GameMain.h"
#include "game/Settings.h"
#include "protocol/enums/Items.h"
#include "ui/draws/Drawn.h"
#include "ui/draws/ListItem_GachaResult.h"
#include "ui/draws/UICon_Gacha.h"
#include "ui/growth/synthesis/SynthesisCon_Interface.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/shops/GoodsKinds.h"

COMPONENT(GachaResultCon, Component,
          FIELDS(_OneContainer, _MultiHalfContainer, _MultiContainer, _LineRectTr, _OneResult, _ResultArrayHalf,
                 _ResultArray, OpenOne, OpenAll, _AniObject, _LockObject, _AllOpenButton, _CloseButton,
                 _PerformanceSkip, _PerformanceSkipGroup, _ReGachaButton, _ReGacha_Shop_Button, _AutoGachaCancle_Button,
                 _Auto_Gacha_Button, _ReGacha_Shop_Text, _AutoGachaCancleTimer_Text, _RamainCount_Text,
                 Image_AgainPrice, Text_AgainPrice, Text_ByHand, Text_Kept),
          ACTIONS(ClickAllOpen, ClickPerformanceSkipButton))

static constexpr int Many = 5; // from this number of cards on, the large frame is used

void GachaResultCon::Created() {
    _Animation = Object().AddComponent<Animation>();
}

// --- The cards

List<Ref<ListItem_GachaResult>> GachaResultCon::Cards() const {
    // An empty result list still yields the single card, which SetListItem then fills with index
    // 0. Results beyond the places of the layout get no card: 12 results with 10 places give 10
    // cards.
    const int count = _ResultList.Count();
    if (count <= 1) return {_OneResult};
    const auto& places = count < Many ? _ResultArrayHalf : _ResultArray;
    return {places.begin(), places.begin() + std::min(count, places.Count())};
}
void GachaResultCon::SetResultList(const ShownDraw& draw) {
    _ResultList.Clear();
    // Zeros are empty places and are dropped first, because the number of results chooses the
    // container and the cards.
    for (int index : draw.iReusltList)
        if (index != 0) _ResultList.Add(index);
    SetListItem();
    // With no results Cards() still has one entry, so the check of _ResultList ends the loop
    // before a missing result is read.
    for (int i = 0; i < Cards().Count() && _ResultList.Has(i); ++i) Drawn::TellAll(draw, _ResultList[i]);
    ShowSkip();
    Game().SoundEffect("Sound_Gacha_Final");
    ShowPart(_AniObject, true);
    _Animation->Play("GachaResultOpen");
    Start(OpenCroutine());
    Start(watching, WatchCards());
}
void GachaResultCon::SetListItem() {
    const int count = _ResultList.Count();
    ShowPart(_OneContainer, count <= 1);
    ShowPart(_MultiHalfContainer, count >= 2 && count < Many);
    ShowPart(_MultiContainer, count >= Many);
    ShowPart(OpenOne, count <= 1);
    ShowPart(OpenAll, count > 1);
    if (count >= Many) {
        constexpr int InOneRow = 6;
        constexpr float WidthOfMany = 1420, Widest = 1720, OneRow = 450, TwoRows = 800;
        // 5 cards get 1420 x 450, 6 get 1720 x 450, and 7 or more get 1720 x 800 for a second row.
        _LineRectTr->SetMeasuredSize({count > Many ? Widest : WidthOfMany, count > InOneRow ? TwoRows : OneRow});
    }
    for (const auto& places : {_ResultArrayHalf, _ResultArray})
        for (int i = 0; i < places.Count(); ++i) ShowPart(places[i], i < count);
    const auto cards = Cards();
    for (int i = 0; i < cards.Count(); ++i)
        cards[i]->SetInfo(this, _UICon_Gacha->Draw().enGacha_Type, count == 0 ? 0 : _ResultList[i]);
    // Comes after SetInfo, since the choice between button and hint asks the cards for their state
    // and grade.
    ButtonsBefore();
}
Routine GachaResultCon::OpenCroutine() {
    while (_Animation->IsPlaying()) co_await NextFrame();
    ShowPart(_AniObject, false);
    // If the player has already chosen to open all, the lock stays; AllOpenCroutine takes it away
    // at its end.
    if (!opening.IsRunning()) ShowPart(_LockObject, false);
}
bool GachaResultCon::AreAllOpen() const {
    return std::ranges::all_of(Cards(), [](const auto& card) { return card->IsOpen(); });
}
Routine GachaResultCon::WatchCards() {
    while (opening.IsRunning() || !AreAllOpen()) {
        // Skipped while cards open by themselves, or the button that ClickAllOpen has just hidden
        // would come back in the next frame.
        if (!opening.IsRunning()) ShowWayToOpen();
        co_await NextFrame();
    }
    ButtonCheck();
}
// In the settings the player chooses the grade from which on he opens cards himself.
static bool IsOpenedByHand(const Ref<ListItem_GachaResult>& card) {
    constexpr int NoGrade = std::numeric_limits<int>::max();
    using enum enum_ItemRank_Harvolen;
    // The setting is a place in this list: 1 leaves cards from Hero on to the player, 3 leaves him
    // none. A value beyond the list counts like 3.
    constexpr int FirstByHand[]{ToInt(Rare), ToInt(Hero), ToInt(Legend), NoGrade};
    const uint32_t choice = Settings::ETC_GachaManualOpenGradeLimit.Read();
    return card->GetGrade() >= (choice < std::size(FirstByHand) ? FirstByHand[choice] : NoGrade);
}
void GachaResultCon::ShowWayToOpen() {
    List<Ref<ListItem_GachaResult>> closed = Cards();
    closed.RemoveAll([](const auto& card) { return !card->IsClose(); });
    // True as well when no card is closed, which hides the button; the hint therefore also asks
    // whether there are closed cards.
    const bool areByHand = std::ranges::all_of(closed, IsOpenedByHand);
    ShowPart(_AllOpenButton, !areByHand);
    ShowPart(Text_ByHand, areByHand && !closed.Empty());
}
void GachaResultCon::ClickAllOpen() {
    ShowPart(_LockObject, true);
    ShowPart(_AllOpenButton, false);
    ShowPart(Text_ByHand, false);
    Start(opening, AllOpenCroutine());
}
Routine GachaResultCon::AllOpenCroutine() {
    int opened = 0;
    for (const Ref<ListItem_GachaResult>& card : Cards()) {
        if (!card->IsClose() || IsOpenedByHand(card)) continue; // he may have opened it meanwhile
        card->Open(true);
        ++opened;
        co_await Seconds(0.066f);
    }
    // The wait grows with the number of cards opened here: 10 cards add 1.33 seconds.
    co_await Seconds(0.133f * static_cast<float>(opened));
    // Waits only for cards that are still turning. Closed ones are left to the player, who can't
    // press them before the lock is gone, so waiting for them would never end.
    for (const Ref<ListItem_GachaResult>& card : Cards())
        while (!card->IsClose() && !card->IsOpen()) co_await NextFrame();
    ShowPart(_LockObject, false);
}

// --- Skipping the show before the results

static constexpr const char* SkipKey = "ClickPerformanceSkipButton";

bool GachaResultCon::SkipsShows() {
    return UIManager::instance->GetConfirmCheck(SkipKey);
}
void GachaResultCon::ShowSkip() {
    ShowPart(_PerformanceSkip, SkipsShows());
}
void GachaResultCon::ClickPerformanceSkipButton() {
    UIManager::instance->SetConfirmCheck(SkipKey, !SkipsShows());
    ShowSkip();
}
void GachaResultCon::AutoPerformanceSkip() {
    if (UIManager::instance->IsSynthesizing()) ShowPart(_PerformanceSkip, false);
}
