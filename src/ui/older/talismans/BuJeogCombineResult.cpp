/*
 * Shows joined talismans as cards and holds the player there until each shown card is open.
 * ResultStart stores the caller's functions and deals the cards, and StartFadeIn then frees the
 * button that turns them all. Every card reports through Opened to EachCardEnd, which frees the
 * other button once no closed card is left. That button either calls joinNext, for which the
 * caller can start the results again, or closes and calls tellClosed.
 */
#include "ui/older/talismans/BuJeogCombineResult.h"

#include "engine/Assets.h"
#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/growth/OlderCollections.h"
#include "ui/framework/ButtonLook.h"
#include "ui/hud/FadeInOutManager.h"

COMPONENT(BuJeogCombineResult, Component,
          FIELDS(ListItem_BuJeogCombineResult, Button_AllOpen, Button_ConfirmOrNext, Text_ConfirmOrNext),
          ACTIONS(AllOpen, ClickConfirmOrNext, StartFadeIn, Close))

bool BuJeogCombineResult::GoesOn() const {
    return remainMaterialCnt >= _TextData_BuJeogInfo::Joined;
}
void BuJeogCombineResult::ResultStart(const List<int>& horseIdx, int remainCnt, std::function<void()> next,
                                      std::function<void()> closed) {
    remainMaterialCnt = remainCnt;
    joinNext = std::move(next);
    tellClosed = std::move(closed);
    music.Play("Tavrin_M_Enchant", true);
    for (const Ref<Image>& button : {Button_AllOpen, Button_ConfirmOrNext}) {
        ShowPart(button, true);
        SetUsable(button, false);
    }
    Text_ConfirmOrNext->SetText(Words(GoesOn() ? "UI.Confirm.Security.Next" : "UI.ConFirm.Check"));
    for (int i = 0; i < ListItem_BuJeogCombineResult.Count(); ++i) {
        const int talisman = horseIdx.Has(i) ? horseIdx[i] : 0;
        const auto& card = ListItem_BuJeogCombineResult[i];
        ShowPart(card, talisman != 0);
        if (talisman == 0) continue;
        card->Opened = [this] { EachCardEnd(); };
        card->SetCard(talisman);
    }
    // A StartFadeIn that is still waiting from an earlier start would otherwise run as well.
    CancelAllDelayed();
    if (Object().ActiveInHierarchy())
        StartFadeIn();
    else
        After("StartFadeIn", 0.2f);
}
bool BuJeogCombineResult::HasHiddenCards() const {
    // Cards of empty places aren't shown, so they never hold the player up.
    return std::ranges::any_of(ListItem_BuJeogCombineResult,
                               [](const auto& card) { return IsShown(card) && !card->IsOpen(); });
}
void BuJeogCombineResult::StartFadeIn() {
    const auto& fade = Game().FadeInOutManager_;
    // Without a fade of its own to wait for, the button is freed at once.
    if (!fade || fade->isPlaying) return SetUsable(Button_AllOpen, true);
    fade->StartFadeIn(0.75f, Color::White, [self = Ref(this)] {
        // The player may have turned the last card by hand during the fade. EachCardEnd has then
        // locked this button, and it must stay so.
        if (self && self->HasHiddenCards()) SetUsable(self->Button_AllOpen, true);
    });
}
void BuJeogCombineResult::AllOpen() {
    for (const auto& card : ListItem_BuJeogCombineResult)
        if (IsShown(card) && !card->IsOpen()) card->BuJeogCardChangeEffEnd();
}
void BuJeogCombineResult::EachCardEnd() {
    // Asks the cards themselves instead of counting calls, so a repeated call does no harm.
    if (HasHiddenCards()) return;
    SetUsable(Button_ConfirmOrNext, true);
    SetUsable(Button_AllOpen, false);
}
void BuJeogCombineResult::ClickConfirmOrNext() {
    if (!GoesOn()) return Close();
    // Locked until the next cards are open, so that a second press can't ask for another batch.
    // The caller must have given joinNext whenever enough talismans are left.
    SetUsable(Button_ConfirmOrNext, false);
    joinNext();
}
void BuJeogCombineResult::Close() {
    // The window calls this also when no result is open. Leaving here keeps tellClosed from being
    // called a second time.
    if (!Object().ActiveSelf()) return;
    Object().SetActive(false);
    music.End();
    if (tellClosed) tellClosed();
}
