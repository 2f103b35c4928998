#include "handlers/combat/Shared.h"

#include "game/GameMain.h"
#include "handlers/world/Shared.h"
#include "tables/TextDataHolder.h"
#include "world/Character.h"

bool ShowsNumbers(uint32_t who, const Ref<Character>& victim) {
    const auto isOwn = [](const Ref<Character>& one) { return one && one->myType == CharacterType::YOU; };
    return isOwn(victim) || isOwn(FindCharacter(who)) || Game()._List_CloneUnique.Contains(who);
}

const TextData_SKillInfo& Skills() {
    return TextDataHolder::GetTextData_SKillInfo();
}
