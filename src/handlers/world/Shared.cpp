// Functions that the handlers of the field share.
#include "handlers/world/Shared.h"
#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/GameOption.h"
#include "handlers/world/WorldPackets.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// Answers the handlers' questions about a field id: which object has it, whether that object is of
// an expected kind, and whether it is the own character. The ids are looked up in liveFieldDic.
// The two CheckFieldUnique functions log an error when they return false, while FindCharacter logs
// nothing and leaves a null result to its caller. MarkOwner builds on CheckMyUnique to choose its
// colour.
Ref<Character> FindCharacter(uint32_t unique) {
    return Game()._FieldObjectManage->liveFieldDic.Get(unique).As<Character>();
}

bool WorldPackets::CheckFieldUnique(uint32_t unique) {
    if (Game()._FieldObjectManage->liveFieldDic.Contains(unique)) return true;
    Log::Error("Not found field unique :{}", unique);
    return false;
}

bool WorldPackets::CheckFieldUnique(uint32_t unique, CharacterType type, CharacterType type2) {
    const Ref<Clickable> object = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    if (!object) {
        Log::Error("Not found field unique :{} [ type: {} or {}]", unique, ToInt(type), ToInt(type2));
        return false;
    }
    if (object->myType == type || object->myType == type2) return true;
    Log::Error("Character type is invalid : {},{} or {}", EnumName(object->myType), EnumName(type), EnumName(type2));
    return false;
}

// False for each id while there is no own character, so callers needn't test for one first.
bool WorldPackets::CheckMyUnique(uint32_t unique) {
    const Ref<PC> own = OwnCharacter();
    return own && own->unique == unique;
}

void WorldPackets::MarkOwner(const Ref<Image>& mark, uint32_t owner) {
    const bool isWanted = Game().gameOption->OnAstarDebug;
    ShowPart(mark, isWanted); // the object comes from a pool, so the mark may still be on from its last use
    // Owner 0 gets the same blue as the own character's id; another id gives red.
    if (mark && isWanted) mark->SetColor(owner == 0 || CheckMyUnique(owner) ? Color::Blue : Color::Red);
}

QuestTapCon& QuestTracker() {
    return *MainScreen()->questTapCon;
}
