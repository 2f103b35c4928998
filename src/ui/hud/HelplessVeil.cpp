/*
 * Shows the veil in each step while the character's hands, or for a control that moves him his
 * feet, are held, except over a slot whose item he can still use.
 */
#include "ui/hud/HelplessVeil.h"

#include "engine/ClassInfo.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "ui/framework/widgets/AutoUseSlot.h"
#include "world/control/PlayerControl.h"

COMPONENT(HelplessVeil, Component, FIELDS(Moves, Veil), ACTIONS())

void HelplessVeil::Step() {
    const Ref<PlayerControl> control = GameMain::Instance ? Game().playerControl : nullptr;
    const bool isHelpless = control && (Moves ? control->AreFeetHeld() : control->AreHandsHeld());
    const Ref<AutoUseSlot> slot = isHelpless ? Object().GetComponentInParent<AutoUseSlot>() : nullptr;
    // A slot is only looked up while he is helpless, so if there is one, `control` isn't null
    // either.
    const bool canUseItem = slot && slot->SkillIndex == 0 && !control->IsStun(); // states only forbid skills
    ShowPart(Veil, isHelpless && !canUseItem);
}
