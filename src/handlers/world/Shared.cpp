// What several handlers of the world need.
#include "handlers/world/Shared.h"
#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "handlers/NetworkProcess.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

Ref<BaseScreenUI> Screen() {
    return UIManager::instance ? UIManager::instance->BaseScreenUI_ : nullptr;
}

Ref<Character> FindCharacter(uint32_t unique) {
    return Game()._FieldObjectManage->liveFieldDic.Get(unique).As<Character>();
}

bool NetworkProcess::CheckFieldUnique(uint32_t unique) {
    if (Game()._FieldObjectManage->liveFieldDic.Contains(unique)) return true;
    Log::Error("Not found field unique :{}", unique);
    return false;
}

bool NetworkProcess::CheckFieldUnique(uint32_t unique, CharacterType type, CharacterType type2) {
    const Ref<Clickable> object = Game()._FieldObjectManage->liveFieldDic.Get(unique);
    if (!object) {
        Log::Error("Not found field unique :{} [ type: {} or {}]", unique, ToInt(type), ToInt(type2));
        return false;
    }
    if (object->myType == type || object->myType == type2) return true;
    Log::Error("Character type is invalid : {},{}", EnumName(object->myType), EnumName(type));
    return false;
}

bool NetworkProcess::CheckMyUnique(uint32_t unique) {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    return own && own->unique == unique;
}

bool NetworkProcess::ItemLock() const {
    return Clock::GameTime() < nextItemUseTime;
}

void NetworkProcess::SetItemLock(bool on) {
    nextItemUseTime = on ? Clock::GameTime() + 5 : -5;
}

void NetworkProcess::ResetLock() {
    _SuhoLock = _TransformLock = false;
    SetItemLock(false);
}

void NetworkProcess::OnChat(uint32_t detail, uint32_t unique, const std::string& Msg, const std::string& name,
                            uint32_t HrefDataKey, bool IsVillain) {
    if (Game().bOperator[1]) return; // an operator takes pictures of the screen
    OnChat(static_cast<int>(detail & 15), static_cast<int>(detail >> 4 & 255), unique, Msg, name, HrefDataKey,
           static_cast<int>(detail >> 16 & 1), IsVillain);
}

void NetworkProcess::StatUpdate(const BalanceInfo& balanceInfo) {
    StatUpdate_New(balanceInfo, false);
    const Stat& stat = Game()._PlayData->_Stat;
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (!own) return;
    own->currentHP = std::min<int64_t>(own->currentHP, stat.MaxHp());
    own->currentMP = std::min<int64_t>(own->currentMP, stat.MaxMp());
    own->SetHp();
    own->SetMp();
}

QuestTapCon& QuestTracker() {
    return *Screen()->questTapCon;
}
