#include "game/rules/SiegeRules.h"

#include "game/GameMain.h"
#include "map/MapManage.h"
#include "world/Clickable.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool SiegeRules::IsOwnSide(const Clickable& who) {
    return IsOnCastleMap() && Game().signBoardCheck ? who.isCastleOutSide : who.isOurSide;
}

void SiegeRules::Siege_BroadCast() {
    Game().signBoardCheck = true;
}
void SiegeRules::CastleTeamCheck() {
    for (const auto& [unique, object] : Game()._FieldObjectManage->liveFieldDic)
        if (object && object->myType == CharacterType::PC)
            if (const Ref<PC> player = object.As<PC>()) player->SetNameColor();
}
