// The switches for hunting by itself, attacking, picking up and gathering. The player's control keeps its own state in
// step with them.
#include "ui/hud/BaseScreenUI.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/FieldObjectManage.h"

// Turns presses on the switches for automatic hunting, attacking, picking up and gathering into
// orders for AutoPlay and PlayerControl, and sets the switches when the game changes them. The
// click methods for attacking, picking up and gathering ask the control for the opposite of what
// the switch shows and leave the switch alone; the Release methods set it silently. Automatic
// hunting is more direct: AutoChanged reads the switch, then starts or stops AutoPlay or puts the
// switch back.
COMPONENT(BaseScreenUI, UICon,
          FIELDS(Toggle_Auto, Text_AutoBattle, Toggle_Attack, Toggle_LifeAction, Button_Type2_PickUp),
          ACTIONS(ClickAttackButton, ClickItemPickUp, ClickLifeActionButton, AutoChanged))

namespace {
constexpr Vector2 LifeActionInside{-208, 180}, LifeActionOutside{508, 180};

// Nobody fights from horseback; says so.
bool IsRiding(const char* key) {
    // The player's character has to exist here. A true result means that the message has been
    // shown, so callers ask this last.
    if (!Game()._FieldObjectManage->GetMyPC()->IsHorse()) return false;
    SimpleAlarmManager::Toast(GameMain::GetAutoTranslate(key, "말을 타고 사용할 수 없습니다."));
    return true;
}
} // namespace

// --- Hunting by itself

void BaseScreenUI::ClickAuto(bool on) {
    if (!Toggle_Auto || (on && IsRiding("BaseScreenUI.ClickAuto.1517.60"))) return;
    // Silently, because AutoChanged is called right below.
    Toggle_Auto->SetSilently(on);
    AutoChanged();
}

void BaseScreenUI::AutoChanged() {
    GameMain& game = Game();
    if (Toggle_Auto->IsOn()) {
        // Asked once and kept, as each asking while riding shows the message again.
        const bool rides = IsRiding("BaseScreenUI.ClickAuto.1543.64");
        if (!rides && game.bInvisibleMode)
            SimpleAlarmManager::Toast(
                GameMain::GetAutoTranslate("BaseScreenUI.ClickAuto.1549.64", "자동전투 진행 불가"));
        // The switch is already on at this point. Putting it back silently keeps the branch for
        // switching off from running.
        if (rides || game.bInvisibleMode) return Toggle_Auto->SetSilently(false);
        ShowAutoBattle(!game.bautoQuest);
        game.vecSavePos = game._FieldObjectManage->GetMyPC()->finaltilexy;
        if (!game.autoPlay->autoPlaytoggle) game.autoPlay->StartAutoPlay();
    } else {
        ShowAutoBattle(false);
        if (game.autoPlay->autoPlaytoggle) game.autoPlay->StopAutoPlay();
    }
    game.playerControl->_IsTile = false;
}

void BaseScreenUI::ShowAutoBattle(bool on) {
    if (Text_AutoBattle) Text_AutoBattle->Object().SetActive(on);
}

// Unlike AutoChanged, this leaves _IsTile as it is, and it can run before there is an autoPlay.
void BaseScreenUI::StopAutoBattle() {
    if (Toggle_Auto) Toggle_Auto->SetSilently(false);
    ShowAutoBattle(false);
    if (Game().autoPlay && Game().autoPlay->autoPlaytoggle) Game().autoPlay->StopAutoPlay();
}

// --- Attacking and picking up

void BaseScreenUI::ClickAttackButton() {
    Game().playerControl->AttackToggle_New(!AttackButtonStatus());
}

void BaseScreenUI::ReleaseButton(bool bOn) {
    // The comparison comes before IsRiding, so that asking for the state it already has brings no
    // message.
    if (!Toggle_Attack || Toggle_Attack->IsOn() == bOn || (bOn && IsRiding("BaseScreenUI.ReleaseButton.2749.68")))
        return;
    Toggle_Attack->SetSilently(bOn);
}

bool BaseScreenUI::AttackButtonStatus() {
    return Toggle_Attack && Toggle_Attack->IsOn();
}

void BaseScreenUI::ClickItemPickUp() {
    Game().playerControl->ItemPickUpToggle(!PickUpButtonStatus());
}

void BaseScreenUI::ReleasePickUpButton(bool bOn) {
    if (Button_Type2_PickUp) Button_Type2_PickUp->SetSilently(bOn);
}

bool BaseScreenUI::PickUpButtonStatus() {
    return Button_Type2_PickUp && Button_Type2_PickUp->IsOn();
}

// --- Gathering. Its switch stands outside the screen while there is nothing to gather.

void BaseScreenUI::ClickLifeActionButton() {
    PlayerControl& control = *Game().playerControl;
    const int tool = control.CheckEquipedItem();
    // 21, 22 and 23 gather from an NPC; any other result, such as 20 or 24, gathers from a tile.
    if (tool >= 21 && tool <= 23)
        control.LifeActionToggle_Npc(!LifeActionButtonStatus());
    else
        control.LifeActionToggle_Tile(!LifeActionButtonStatus());
}

void BaseScreenUI::ReleaseLifeActionButton(int, bool bOn) {
    if (Toggle_LifeAction) Toggle_LifeAction->SetSilently(bOn);
}

bool BaseScreenUI::LifeActionButtonStatus() {
    return Toggle_LifeAction && Toggle_LifeAction->IsOn();
}

void BaseScreenUI::TogglePosChange(bool bLifeAction) {
    const Ref<RectTransform> place = Toggle_LifeAction ? Toggle_LifeAction->GetComponent<RectTransform>() : nullptr;
    if (!place) return;
    if (bLifeAction) {
        place->SetAnchoredPosition(LifeActionInside);
        ReleaseButton(false);
        if (Toggle_Auto && Toggle_Auto->IsOn()) StopAutoBattle();
    } else if (place->AnchoredPosition() != LifeActionOutside) {
        // Runs just when the switch comes from inside; repeated calls with false change nothing.
        place->SetAnchoredPosition(LifeActionOutside);
        Toggle_LifeAction->SetSilently(false);
    }
}

void BaseScreenUI::ReleaseAllToggle() {
    // The first three calls set switches only; StopAutoBattle also stops AutoPlay itself.
    ReleaseButton(false);
    ReleasePickUpButton(false);
    ReleaseLifeActionButton(Game().playerControl->CheckEquipedItem(), false);
    StopAutoBattle();
}
