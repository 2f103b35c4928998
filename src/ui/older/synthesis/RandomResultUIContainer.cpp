/*
 * Deals the results of a joining onto cards and leads the player from them to the next joining or
 * out of the window. ResultStart clears what an earlier deal left behind, stores the caller's
 * function, deals the cards and lets the screen fade in, after which all cards can be turned at
 * once. EachCardEnd counts the shown cards down through resultCnt, and at zero OpenQuit follows
 * and frees the confirm button. Confirm then calls the stored function, which may lead straight
 * back into ResultStart.
 */
#include "ui/older/synthesis/RandomResultUIContainer.h"

#include "engine/Assets.h"
#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UICon.h"
#include "ui/hud/FadeInOutManager.h"
#include "ui/older/shops/CashShopUIContainer.h"
#include "ui/older/synthesis/DefineCost.h"
#include "ui/older/synthesis/ListItem_RandomResult.h"

COMPONENT(RandomResultUIContainer, Component,
          FIELDS(ListItem_RandomResult, Button_Type1_AllOpen, Button_Confirm, Text_RandomResultTitle,
                 Text_ConfirmOrNext, Text_Explain),
          ACTIONS(AllOpen, OpenQuit, Confirm, Close))

namespace {
// Keys for Words. Next and Done are the two labels of the confirm button: Next while enough
// materials are left for another joining, Done otherwise.
struct ResultTexts {
    const char *Title, *Note, *Next, *Done;
};
constexpr ResultTexts textsOfStones{
    "RandomResultUIContainer.ResultStart.174.43", "RandomResultUIContainer.ResultStart.177.37",
    "RandomResultUIContainer.ResultStart.180.43", "RandomResultUIContainer.ResultStart.182.43"};
constexpr ResultTexts textsOfGuardians{
    "RandomResultUIContainer.ResultStart.186.43", "RandomResultUIContainer.ResultStart.189.37",
    "RandomResultUIContainer.ResultStart.193.43", "RandomResultUIContainer.ResultStart.195.43"};
} // namespace

void RandomResultUIContainer::ResultStart(Kind type, const List<int>& randomIDX, Delegate_RandomResult dele,
                                          int remainCnt) {
    dgConfirm = std::move(dele);
    remainMaterialCnt = remainCnt;
    // OpenCards may still be turning cards of the last deal, and a delayed OpenQuit may be due.
    // Left running, they would turn the new cards or free the confirm button too early.
    StopAllRoutines();
    CancelDelayed("OpenQuit");
    // The limit is the one that Confirm tests, so the label and the effect of the press agree.
    // Exactly Joined materials are enough to go on.
    const bool areStones = type == EightStones, goesOn = remainCnt >= DEFINE_COST::Joined;
    const ResultTexts& texts = areStones ? textsOfStones : textsOfGuardians;
    const std::string note = Words(texts.Note);
    Text_RandomResultTitle->SetText(Words(texts.Title));
    Text_Explain->SetText(areStones ? ReplaceAll(Words("UI.REDRAW.STONES_TOO"), "<NOTE>", note) : note);
    Text_ConfirmOrNext->SetText(Words(goesOn ? texts.Next : texts.Done));
    music.Play("Tavrin_M_Enchant", true);
    // AllOpen and OpenQuit hide the first button, so a new start has to show it again. Both stay
    // unusable until the fade or the last card frees them.
    for (const Ref<Image>& button : {Button_Type1_AllOpen, Button_Confirm}) {
        ShowPart(button, true);
        SetUsable(button, false);
    }
    Deal(type, randomIDX);
    if (const auto& fade = Game().FadeInOutManager_) {
        Ref<RandomResultUIContainer> self = this;
        fade->StartFadeIn(1, Color::White, [self] {
            if (self) SetUsable(self->Button_Type1_AllOpen, true);
        });
    }
}

// Places without an entry count like 0: their card is hidden. Results {5, 0, 7} show the first and
// third card and set resultCnt to 2, which is the number of calls that EachCardEnd waits for.
void RandomResultUIContainer::Deal(Kind type, const List<int>& results) {
    constexpr int Bonus = 10; // the place of the card for an additional result
    resultCnt = 0;
    for (int i = 0; i < ListItem_RandomResult.Count(); ++i) {
        const int index = results.Has(i) ? results[i] : 0;
        ShowPart(ListItem_RandomResult[i], index != 0);
        if (index == 0) continue;
        ++resultCnt;
        ListItem_RandomResult[i]->SetCard(type, index, i == Bonus);
    }
}

void RandomResultUIContainer::AllOpen() {
    SetUsable(Button_Type1_AllOpen, false);
    ShowPart(Button_Type1_AllOpen, false);
    Start(OpenCards());
}
// Each card is looked at only when its turn comes, since the player can turn cards during the
// pauses. Those are passed over without a pause. Ten closed cards take 1.8 seconds from the first
// to the last.
Routine RandomResultUIContainer::OpenCards() {
    for (int i = 0; i < ListItem_RandomResult.Count(); ++i) {
        const auto card = ListItem_RandomResult[i];
        if (!IsShown(card) || card->IsTurned()) continue;
        card->QuickOpen();
        co_await Seconds(0.2f);
    }
}
void RandomResultUIContainer::EachCardEnd() {
    // With three cards the count goes 2, 1, 0, and the third call sets off OpenQuit after two
    // seconds.
    if (--resultCnt <= 0) After("OpenQuit", 2);
}
void RandomResultUIContainer::OpenQuit() {
    SetUsable(Button_Confirm, true);
    // The player may have turned the cards one by one, in which case AllOpen hasn't put its button
    // away.
    SetUsable(Button_Type1_AllOpen, false);
    ShowPart(Button_Type1_AllOpen, false);
}

void RandomResultUIContainer::Confirm() {
    // Ended before the caller is told, because ResultStart begins the music anew and ending it
    // later would cut that off.
    music.End();
    // Read before the call below, since a new start overwrites remainMaterialCnt. Read afterwards,
    // it could describe the next deal and close the window over its cards.
    const bool isLast = remainMaterialCnt < DEFINE_COST::Joined;
    // calling it can start this window anew, which sets another function
    const Delegate_RandomResult tell = std::exchange(dgConfirm, nullptr);
    if (tell) tell();
    // Without it, the caller was told before, but the next joining was refused. Then this press closes the window.
    if (!tell || isLast) Close();
}
void RandomResultUIContainer::Close() {
    if (const auto shop = OlderCashShop(); IsShown(shop)) shop->CashShopUpdate();
    UICon::GoOutOfView(Object());
}
