/*
 * Lets the player follow the holder of a sacred object's power and marks the objects whose power
 * was taken. Holders and the player's choice live in Game(), in dic_SinmulBuff and
 * dic_SinmulBuff_OnOff; the signs here only mirror them. FollowHolder works as a switch: it ends
 * the present pursuit, then asks the server for the holder's place if there is somebody else to
 * follow.
 */
#include "ui/castles/siege/Castle_FindPath.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/SocialRecords.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Castle_FindPath, Component, FIELDS(Effect_SinmulKill, Effect_Sinmul), ACTIONS(FollowHolder))

static bool IsHeld(int object) {
    const auto holder = Game().dic_SinmulBuff.Get(object);
    // An entry with an empty name means that nobody holds the power.
    return holder && !holder->name.empty();
}
static bool IsFollowed(int object) {
    return Game().dic_SinmulBuff_OnOff.Get(object);
}

// The number must be a valid place in Effect_Sinmul; callers check it with Has or run over the
// list.
void Castle_FindPath::SetFollowed(int object, bool on) {
    Game().dic_SinmulBuff_OnOff.Set(object, on);
    ShowPart(Effect_Sinmul[object], on);
}
void Castle_FindPath::CancelFindPath() {
    for (int i = 0; i < Effect_Sinmul.Count(); ++i) SetFollowed(i, false);
    UIManager::instance->ClearDirectionArrow();
}
void Castle_FindPath::CancelFindPath_Target(int iType) {
    // If another holder is followed, the arrow belongs to him and must stay.
    if (!Effect_Sinmul.Has(iType) || !IsFollowed(iType)) return;
    SetFollowed(iType, false);
    UIManager::instance->ClearDirectionArrow();
}
void Castle_FindPath::FollowHolder(int iType) {
    if (!Effect_Sinmul.Has(iType)) return;
    // Read before CancelFindPath clears the flags; otherwise a second click would start the
    // pursuit again instead of ending it.
    const bool wasFollowed = IsFollowed(iType);
    CancelFindPath();
    if (wasFollowed) return;
    if (!IsHeld(iType)) return ToastWords("Castle_FindPath.NoHolder");
    if (!IsCarriedByPlayer(iType)) ArrayFindPath_Target(iType);
}
void Castle_FindPath::ArrayFindPath_Target(int iType) {
    SetFollowed(iType, true);
    // The answer always contains all holders, whichever number is sent.
    Game().networkMain->Request_CastleWorldMapInfo_Pos(0);
}

bool Castle_FindPath::MyCharFIndPath_Fail(int iType) {
    using namespace SiegeRules;
    // The same object gives each side a different buff, so a player without a side carries none.
    // The range is checked before the list is read.
    const Ref<PC> own = OwnCharacter();
    const bool hasSide = own && (own->castleteam == Attackers || own->castleteam == Defenders);
    if (!hasSide || iType < 0 || iType >= SacredObjects) return false;
    return own->dicApplyBuff.Contains(BuffOf(ListedObjects.at(static_cast<size_t>(iType)), own->castleteam));
}

void Castle_FindPath::SinmulDetahEffect_On(int iType) {
    if (Effect_SinmulKill.Has(iType)) ShowPart(Effect_SinmulKill[iType], true);
}
void Castle_FindPath::SinmulDeathEffect_Off(int iType) {
    if (Effect_SinmulKill.Has(iType)) ShowPart(Effect_SinmulKill[iType], false);
}
void Castle_FindPath::SinmulDeathEffect_Clear(bool bAll) {
    for (int i = 0; i < Effect_SinmulKill.Count(); ++i) ShowPart(Effect_SinmulKill[i], !bAll && IsHeld(i));
}
