#include "ui/hud/BossWarning.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "ui/settings/keys/KeySetting_Elem.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Dangers.h"

#include <cmath>

COMPONENT(BossWarning, Component, FIELDS(Text_Move, Text_Aside, Text_Ember, Text_Key, AsideOffer, Calls, Button_Aside),
          ACTIONS(StepAside))

void BossWarning::Created() {
    Repeat("Follow", 0, 0, [this] { Follow(); }); // in each frame, also while this is hidden, in order to show it
}

void BossWarning::Follow() {
    if (!GameMain::Instance || !Game().playerControl) return Object().SetActive(false);
    const Dangers& dangers = Dangers::Get();
    const EscapeOrders& escape = dangers.escape;
    const std::string what = dangers.What();
    Object().SetActive(!what.empty());
    if (what.empty()) return;
    // The line stands right above the player's own skills, so it says whose attack this is.
    const std::string whose = dangers.Whose();
    Text_Move->SetText(whose.empty() ? what : fmt::format("{}: {}", whose, what));
    const bool offersEmber = escape.OffersEmber(), isThreatened = dangers.IsThreatened();
    // Automatic hunting runs in and out of marked ground by itself, which must not take the button away.
    const bool isHunting = AutoPlay::IsOn() && dangers.IsBossFight();
    ShowPart(AsideOffer, offersEmber || isThreatened || isHunting);
    ShowPart(Text_Ember, offersEmber);
    ShowPart(Text_Aside, !offersEmber);
    const float wait = offersEmber ? 0 : escape.ReadyIn();
    const bool canBePressed = wait == 0 && (offersEmber || isThreatened);
    Button_Aside->SetInteractable(canBePressed);
    Button_Aside->SetWhyDead(Words(isThreatened ? "UI.DANGER.BREATHLESS" : "UI.DANGER.SAFE"));
    ShowPart(Calls, canBePressed);
    Text_Key->SetText(wait > 0 ? TimeLeftText(std::ceil(wait), TimeForm::InWords)
                               : KeySetting_Elem::NameFor(EscapeOrders::Key));
}

void BossWarning::StepAside() {
    EscapeOrders::Get().StepAside();
}
