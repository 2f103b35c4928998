#include "ui/hud/BossWarning.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/Words.h"
#include "ui/settings/keys/KeySetting_Elem.h"
#include "world/control/Dangers.h"

#include <cmath>

COMPONENT(BossWarning, Component, FIELDS(Text_Move, Text_Aside, Text_Ember, Text_Key, AsideOffer, Calls, Button_Aside),
          ACTIONS(StepAside))

void BossWarning::Created() {
    constexpr float Pause = 0.1f;
    Repeat("Follow", Pause, Pause, [this] { Follow(); }); // also runs while this is hidden, in order to show it
}

void BossWarning::Follow() {
    if (!GameMain::Instance || !Game().playerControl) return Object().SetActive(false);
    const Dangers& dangers = Dangers::Get();
    const std::string what = dangers.What();
    Object().SetActive(!what.empty());
    if (what.empty()) return;
    Text_Move->SetText(what);
    const bool offersEmber = dangers.OffersEmber();
    ShowPart(AsideOffer, offersEmber || dangers.IsThreatened());
    ShowPart(Text_Ember, offersEmber);
    ShowPart(Text_Aside, !offersEmber);
    const auto& keys = Game()._PlayData->_Shortcuts.ShortCutKeys;
    const float wait = offersEmber ? 0 : dangers.ReadyIn();
    Button_Aside->SetInteractable(wait == 0);
    ShowPart(Calls, wait == 0);
    Text_Key->SetText(wait > 0 ? fmt::format("{:.0f}{}", std::ceil(wait), Words("UI.TEXT_SEC"))
                               : KeySetting_Elem::NameOf(keys[ToInt(Dangers::Key)]));
}

void BossWarning::StepAside() {
    Dangers::Get().StepAside();
}
