#include "handlers/combat/Shared.h"

#include "game/GameMain.h"
#include "handlers/world/Shared.h"
#include "tables/TextDataHolder.h"
#include "ui/framework/UIManager.h"
#include "world/Character.h"
#include "world/field/FieldObjectManage.h"

bool ShowsNumbers(uint32_t who, const Ref<Character>& victim) {
    const auto isOwn = [](const Ref<Character>& one) { return one && one->myType == CharacterType::YOU; };
    return isOwn(victim) || isOwn(FindCharacter(who)) || Game()._List_CloneUnique.Contains(who);
}

void NoteAttacker(const Character& attacker, bool hurts) {
    const bool isPlayer = attacker.myType == CharacterType::PC;
    if (hurts && isPlayer && UIManager::instance) UIManager::instance->CheckSaveModeCancel_ByPK();
    Game()._FieldObjectManage->SetAttackerList(attacker.unique);
}

const TextData_SKillInfo& Skills() {
    return TextDataHolder::GetTextData_SKillInfo();
}
