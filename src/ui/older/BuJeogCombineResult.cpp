/*
 * Fills a row of cards with the talismans gained and counts down until the last one is turned.
 * ResultStart sets the cards and locks both buttons, StartFadeIn unlocks Button_AllOpen when the
 * fade calls back, and EachCardEnd swaps the buttons once resultCnt has run out. BuJeogUIContainer
 * just replaces the choice of a grade by its list.
 */
#include "ui/older/BuJeogCombineResult.h"

#include "engine/Assets.h"
#include "engine/Audio.h"
#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "ui/framework/ShowPart.h"
#include "ui/hud/FadeInOutManager.h"
#include "ui/older/OlderWindows.h"

COMPONENT(BuJeogCombineResult, Component,
          FIELDS(ListItem_BuJeogCombineResult, Button_AllOpen, Button_ConfirmOrNext, Text_ConfirmOrNext),
          ACTIONS(AllOpen, StartFadeIn, Close))
COMPONENT(BuJeogUIContainer, Component, FIELDS(SelectGradeList, ListByGrade, Button_Back), ACTIONS(SelectGrade))
OPTIONAL(BuJeogUIContainer, SelectGrade) // for content that has talismans

void BuJeogCombineResult::ResultStart(const List<int>& horseIdx) {
    static constexpr const char* Music = "Tavrin_M_Enchant";
    // If Music is already playing, the remembered name stays, or a second start would overwrite it
    // with Music itself.
    if (const auto& source = Game().audioSource; source && source->Clip && source->Clip->Name != Music)
        strAudioClipName = source->Clip->Name;
    Game().BGMProcess(Music, true);
    resultCnt = 0;
    for (const Ref<Image>& button : {Button_AllOpen, Button_ConfirmOrNext}) {
        ShowPart(button, true);
        SetOlderButton(button, false);
    }
    Text_ConfirmOrNext->SetText(
        GameMain::GetTranslationFile(remainMaterialCnt > 3 ? "UI.Confirm.Security.Next" : "UI.ConFirm.Check"));
    for (int i = 0; i < ListItem_BuJeogCombineResult.Count(); ++i) {
        // Places past the end of horseIdx count as 0 too: with {5, 0, 7}, cards 0 and 2 are shown
        // and resultCnt becomes 2.
        const int talisman = horseIdx.Has(i) ? horseIdx[i] : 0;
        ShowPart(ListItem_BuJeogCombineResult[i], talisman != 0);
        if (talisman == 0) continue;
        ++resultCnt;
        ListItem_BuJeogCombineResult[i]->SetCard(talisman);
    }
    // Drops a StartFadeIn still waiting from an earlier start, so that the fade doesn't begin
    // twice.
    CancelAllDelayed();
    if (Object().ActiveInHierarchy())
        StartFadeIn();
    else
        After("StartFadeIn", 0.2f);
}
void BuJeogCombineResult::StartFadeIn() {
    const auto& fade = Game().FadeInOutManager_;
    if (!fade) return;
    Ref<BuJeogCombineResult> self = this;
    fade->StartFadeIn(0.75f, Color::White, [self] {
        if (self) SetOlderButton(self->Button_AllOpen, true);
    });
}
void BuJeogCombineResult::AllOpen() {
    for (const auto& card : ListItem_BuJeogCombineResult)
        if (!card->IsOpen()) card->BuJeogCardChangeEffEnd(false);
}
void BuJeogCombineResult::EachCardEnd(bool) {
    // With two cards the first call leaves 1 and returns; the second reaches 0 and goes on to the
    // buttons.
    if (--resultCnt > 0) return;
    SetOlderButton(Button_ConfirmOrNext, true);
    SetOlderButton(Button_AllOpen, false);
}
void BuJeogCombineResult::Close() {
    Object().SetActive(false);
}

void BuJeogUIContainer::SelectGrade(int) {
    Button_Back->SetSpriteName("Button_00");
    ShowPart(SelectGradeList, false);
    ShowPart(ListByGrade, true);
    ListByGrade->SetVerticalPosition(1);
}
