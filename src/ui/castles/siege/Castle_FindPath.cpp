#include "ui/castles/siege/Castle_FindPath.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/Social.h"
#include "game/rules/SiegeRules.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(Castle_FindPath, Component, FIELDS(Effect_SinmulKill, Effect_Sinmul), ACTIONS(FollowHolder))

static bool IsHeld(int object) {
    const auto holder = Game().dic_SinmulBuff.Get(object);
    return holder && !holder->name.empty();
}

void Castle_FindPath::AllOff() {
    for (int i = 0; i < Effect_Sinmul.Count(); ++i) {
        ShowPart(Effect_Sinmul[i], false);
        Game().dic_SinmulBuff_OnOff.Set(i, false);
    }
}
void Castle_FindPath::CancelFindPath() {
    AllOff();
    UIManager::instance->ClearDirectionArrow();
}

void Castle_FindPath::FollowHolder(int iType) {
    if (!Effect_Sinmul.Has(iType)) return;
    const bool wasOn = IsShown(Effect_Sinmul[iType]);
    CancelFindPath();
    if (wasOn) return;
    if (!IsHeld(iType)) return ToastWords("Castle_FindPath.NoHolder");
    ShowPart(Effect_Sinmul[iType], true);
    ArrayFindPath_Target(iType);
}

void Castle_FindPath::CancelFindPath_Target(int iType) {
    if (!Effect_Sinmul.Has(iType) || !IsShown(Effect_Sinmul[iType])) return;
    ShowPart(Effect_Sinmul[iType], false);
    if (auto* isOn = Game().dic_SinmulBuff_OnOff.Find(iType)) *isOn = false;
    UIManager::instance->ClearDirectionArrow();
}
void Castle_FindPath::ArrayFindPath_Target(int iType) {
    if (!Effect_Sinmul.Has(iType) || !IsShown(Effect_Sinmul[iType])) return;
    if (MyCharFIndPath_Fail(iType)) {
        ShowPart(Effect_Sinmul[iType], false);
        return UIManager::instance->ClearDirectionArrow();
    }
    if (!IsHeld(iType)) return;
    Game().dic_SinmulBuff_OnOff.Set(iType, true);
    // The answer always contains all holders, whichever number is sent.
    Game().networkMain->Request_CastleWorldMapInfo_Pos(0);
}

bool Castle_FindPath::MyCharFIndPath_Fail(int iType) {
    using namespace SiegeRules;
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
