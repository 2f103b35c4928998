// The buttons of the main screen for attacking and picking up: they follow the target, and a press starts the act.
#include "world/control/PlayerControl.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/Settings.h"
#include "game/rules/RideRules.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "world/FieldItem.h"
#include "world/NPC.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/Gathering.h"

// A release goes to SetActButton ahead of the riding check, so the button can be let go on a mount
// as well. With nothing selected SetActButton changes nothing, and a press then comes down to the
// reserved skill, which CastReserved sends or forgets, and to ContinueAct.
void PlayerControl::AttackToggle_New(bool toggle) {
    _IsTile = false;
    if (!toggle) return SetActButton(false);
    if (MustGetOffToFight()) return ToastWords("PlayerControl.AttackToggle_New.3055.64");
    // A skill needs no target to be selected: it goes at once to whom it finds.
    if (Game().i32_ToBeUsedAtkSID != 0 && !targetclickable) CastReserved();
    SetActButton(true);
    ContinueAct();
}

void PlayerControl::ItemPickUpToggle(bool toggle) {
    if (toggle) {
        const bool isChosen = targetclickable && targetclickable->myType == CharacterType::FIELDITEM;
        // A selected item wins. Otherwise the autoplay has to appoint one; if it can't, or there
        // is no autoplay, the press ends in a message and the button is released.
        if (isChosen || (Game().autoPlay && Game().autoPlay->AppointItem())) {
            SetFinalDest({}); // he goes to the item first, wherever he was going
            SetActButton(true);
            return ContinueAct();
        }
        Log::Info("can't find any item near by");
        ToastWords("UI.PlayerControl.ERROR.MSG.4");
    }
    SetActButton(false);
}

// Passes the press to the button that fits the type of the target. An NPC without a row counts as
// one to fight.
void PlayerControl::SetActButton(bool press) {
    if (!targetclickable) return;
    const Ref<NPC> npc = targetclickable.As<NPC>();
    if (targetclickable->myType == CharacterType::FIELDITEM) return SetPickUpButton(press);
    if (targetclickable->myType == CharacterType::PC) return SetAttackButton(press);
    if (!npc) return Log::Error("what the ???");
    const _TextData_NPCInfo_New* row = npc->Row();
    if (row && row->bIsLifeNPCType()) return SetLifeActionButton(press);
    SetAttackButton(press);
    FightWanted.Fire();
}

void PlayerControl::SetAttackButton(bool isPressed) {
    // An unchanged state ends here, so a repeated press neither cancels gathering again nor fires
    // ButtonsChanged.
    if (IsAttackButtonPressed == isPressed) return;
    if (isPressed && MustGetOffToFight()) return ToastWords("BaseScreenUI.ReleaseButton.2749.68");
    IsAttackButtonPressed = isPressed;
    if (isPressed) {
        Gathering::Get().LifeActionCancel();
        Gathering::Get().LifeActionToggleChange(); // after the fight the character looks for water again
    }
    ButtonsChanged.Fire();
}

void PlayerControl::SetPickUpButton(bool isPressed) {
    if (IsPickUpButtonPressed == isPressed) return;
    IsPickUpButtonPressed = isPressed;
    ButtonsChanged.Fire();
}

void PlayerControl::SetLifeActionButton(bool isPressed) {
    if (IsLifeActionButtonPressed == isPressed) return;
    IsLifeActionButtonPressed = isPressed;
    ButtonsChanged.Fire();
}

// Anything that isn't an item passes, and so does an item without a row or under a limit of 0.
// Otherwise the rank must be above the limit: with a limit of 2, rank 2 is refused and rank 3
// accepted.
bool PlayerControl::ItemPickUp_Check(const Ref<Clickable>& clickable) {
    const Ref<FieldItem> item = clickable.As<FieldItem>();
    if (!item) return true;
    const int above = static_cast<int>(Settings::DropItemGet_ManualGetGradeLimit.Read());
    const _TextData_ItemInfo_New* row =
        TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo_New.Get(item->itemIndex);
    return above == 0 || !row || row->iItem_ItemRank > above;
}
