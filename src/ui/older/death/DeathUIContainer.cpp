/*
 * Fills the older death screen from one SP_DeadInfos: killer, message, time of death, losses and
 * the buttons for the ways to revive. DeathUIOpen is the way in, but it may instead have the
 * enclosing UICon_Death revive the player at once, and then the screen keeps its former contents.
 * Requests to revive go through that window, so nothing is requested while the component lies
 * outside of one. The map decides which buttons are offered, and ClickResurrection checks it
 * again. The fade keeps its progress in the alpha of the CanvasGroup, so it can be taken up again
 * later.
 */
#include "ui/older/death/DeathUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/Clock.h"
#include "engine/TextTools.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/AppliedStates.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "protocol/ClanMarks.h"
#include "protocol/Combat.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_ExpInfo.h"
#include "ui/framework/UICon.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/death/UICon_Death.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(DeathUIContainer, Component,
          FIELDS(Text_Killer, Text_Munpa, Text_Msg, Text_DeadTime, Text_LossExp, Text_NothingLost, Text_Button_Confirm,
                 Text_PriceOnTheSpot, Text_PKPoint, KillerMunpaBg, Image_Munpa, ItemIcon, CanvasGroup_, ConfirmManager_,
                 Button_Type1_Resurrection_Dia, Button_Type1_Resurrection, Button_Type1_Resurrection_Castle),
          ACTIONS(ClickResurrection))

namespace {
using enum CP_Resurrection::Way;
// The older punishment of who has sunk lower in standing: this screen doesn't offer him to revive where he fell.
constexpr int LeastTendency = -14999;

// Both kinds of map get the castle button in place of the ordinary ones. ClickResurrection tells
// them apart again.
bool IsInCastleOrCave() {
    return IsOnMap(enum_MapType::CastleMap) || IsOnMap(enum_MapType::TrainingCave);
}
} // namespace

void DeathUIContainer::DeathUIOpen(const SP_DeadInfos& death) {
    OlderDialog().ClickCancel(); // closes a question that is still open
    if (!CurrentMap()) return;
    const bool isKillerThere = Game()._FieldObjectManage->liveFieldDic.Contains(death.uKillUnique);
    const auto window = Object().GetComponentInParent<UICon_Death>();
    // The player is revived without a press only if the killer isn't among the live field objects
    // and the map is no castle. The test below stores the time of death only when mayAsk holds.
    // With askedAfter 0 and a death at 500, it stores 500 and asks; opened again with 500, it goes
    // on to show the screen.
    const bool mayAsk = !isKillerThere && window && !IsOnMap(enum_MapType::CastleMap);
    // Once for each death: this opens again when the request is refused or can't be sent.
    if (mayAsk && std::exchange(askedAfter, uint32_t{death.uDeadTime}) != death.uDeadTime)
        return window->Revive(AtSafePlace);
    ShowWays();
    ShowKiller(death.uKillUnique);
    const std::string words(death.strKillMsg);
    Text_Msg->SetText(TypedText(words));
    ShowPart(Text_Msg, !words.empty());
    Text_DeadTime->SetText(
        FormatText(Words("DeathUIContainer.DeathUIOpen.124.29"), GameMain::GetDateTime_ByLocal(death.uDeadTime)));
    ShowLosses(death);
    // The earlier fade has to end before the alpha goes back to 0, or it could go on raising it
    // during the new fade's first second.
    Stop(alphaCoroutine);
    CanvasGroup_->SetAlpha(0);
    // While the object is inactive the alpha stays at 0, and Enabled starts the fade later.
    if (Object().ActiveInHierarchy()) Start(alphaCoroutine, FadeIn());
}

void DeathUIContainer::ShowLosses(const SP_DeadInfos& death) {
    // A loss comes as a negative number and is added in brackets, in the warning colour. For 0 or
    // more the score stands alone.
    const int points = death.iLossPkPoint;
    Text_PKPoint->SetText(ScoreText(int{death.iPkPoint}) +
                          (points < 0 ? "(" + TextColours::WarningText(ScoreText(points)) + ")" : ""));
    const double part = TextDataHolder::GetTextData_ExpInfo().PartOfLevel(OwnCharacter()->level, death.iLossExp);
    Text_LossExp->SetText(death.iLossExp == 0 ? Words("SYSTEM.NONE")
                                              : TextColours::WarningText(UICon_Death::LostExp(death.iLossExp, part)));
    bool hasLostThings = false;
    for (int i = 0; i < ItemIcon.Count(); ++i) {
        // The message may hold fewer items than there are icons. A slot past its end counts as
        // index 0, which means empty: with 5 icons and 2 items, the slots 2 to 4 are hidden. Items
        // beyond the last icon aren't shown.
        const int lost = i < static_cast<int>(death.restoreItem.size()) ? int{death.restoreItem[i].ItemInfo.iIndex} : 0;
        ItemIcon[i]->Init();
        ShowPart(ItemIcon[i], lost != 0);
        if (lost == 0) continue;
        hasLostThings = true;
        ItemIcon[i]->SetItemIcon(lost, 0, true);
    }
    ShowPart(Text_NothingLost, !hasLostThings);
}

void DeathUIContainer::ShowKiller(uint32_t unique) {
    const Ref<Clickable> killer = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    // Stays null when the killer is no player character, and then the clan part is hidden. The
    // name doesn't need the object, since DefeatedBy works from the number.
    const Ref<PC> player = killer.As<PC>();
    Text_Killer->SetText(UICon_Death::DefeatedBy(unique, "#")); // the killer alone
    const bool hasClan = player && ClanOf(player.Get()) != 0;
    ShowPart(KillerMunpaBg, hasClan);
    // Below this line there is a player with a clan, which the use of munpaInfo relies on.
    if (!hasClan) return;
    PlayerLists::ShowClanMark(Image_Munpa, NumberOfMark(player->munpaInfo->MunpaSymbolInfo));
    Text_Munpa->SetText(ClanText(player->munpaInfo->MunpaName));
}

// --- The ways to revive

void DeathUIContainer::ShowWays() {
    const bool isCastle = IsInCastleOrCave();
    ShowPart(Button_Type1_Resurrection_Castle, isCastle);
    ShowPart(Button_Type1_Resurrection, !isCastle);
    Text_PriceOnTheSpot->SetText(PriceLook::CostText(CP_Resurrection::PriceOnTheSpot, enum_CostType::Gold));
    // A tendency of -14999 still gets this button, -15000 doesn't. The ordinary button beside it
    // doesn't depend on the tendency.
    ShowPart(Button_Type1_Resurrection_Dia,
             !isCastle && Game()._PlayData->tendency >= LeastTendency && UICon_Death::CanReviveOnTheSpot());
    // Exile changes only the words on the button, not which buttons are shown.
    Text_Button_Confirm->SetText(IsInExile() ? Words("DeathUIContainer.DeathUIOpen.86.40")
                                             : Words("DeathUIContainer.DeathUIOpen.88.40"));
}

void DeathUIContainer::ClickResurrection(int type) {
    const auto window = Object().GetComponentInParent<UICon_Death>();
    // In a castle or the cave only InCastle passes; elsewhere everything but InCastle does. A
    // press on a button that no longer fits the map is dropped.
    const bool isOffered = IsInCastleOrCave() ? type == InCastle : type != InCastle; // he may be on another map by now
    if (!window || !CurrentMap() || !isOffered) return;
    if (type == OnTheSpot) return AskForTheSpot();
    // InCastle can come from the training cave as well, where the same button is shown. Only on a
    // castle map is it sent as such; from the cave it falls through to the window's own handling.
    if (type == InCastle && IsOnMap(enum_MapType::CastleMap)) return window->Revive(InCastle);
    window->ClickResurrection(); // leads out of the training cave, too
}
void DeathUIContainer::AskForTheSpot() {
    UICon::ComeIntoView(ConfirmManager_->Object());
    // The window is looked up when the answer comes, not when the question is put. A refusal, or
    // an answer without an enclosing window, does nothing.
    const auto answer = [this](bool bConfirm) {
        const auto window = bConfirm ? Object().GetComponentInParent<UICon_Death>() : nullptr;
        if (window) window->ReviveOnTheSpot();
    };
    ConfirmManager_->SetConfirm_Cost({.Kind = CostType::Dia,
                                      .strCostT = Words("DeathUIContainer.ClickResurrection.211.79"),
                                      .cost = CP_Resurrection::PriceOnTheSpot,
                                      .OnlyBoughtDiamonds = true,
                                      .strMyCoin = Words("DeathUIContainer.ClickResurrection.211.164")},
                                     {this, answer}, Words("DeathUIContainer.ClickResurrection.211.154"));
    ConfirmManager_->AddHeldNote(PriceLook::BothDiamonds(enum_CostType::Gold));
}

// --- Fading in

// A fade that was cut off when the window was hidden goes on.
void DeathUIContainer::Enabled() {
    // The alpha isn't reset here, so the fade continues from where it stood, after another wait of
    // one second. At 1 the fade is complete and showing the window again doesn't repeat it.
    if (CanvasGroup_ && CanvasGroup_->Alpha() < 1) Start(alphaCoroutine, FadeIn());
}
Routine DeathUIContainer::FadeIn() {
    co_await Seconds(1);
    while (CanvasGroup_->Alpha() < 1) {
        // Each frame adds its share of fOriginCool: with 2 seconds, a frame of 0.02 seconds adds
        // 0.01. The cap lets the last step end at exactly 1, which ends the loop.
        CanvasGroup_->SetAlpha(std::min(1.f, CanvasGroup_->Alpha() + Clock::FrameTime() / fOriginCool));
        co_await NextFrame();
    }
}
