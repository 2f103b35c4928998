/*
 * Takes over the values that the server has worked out for the own character. StatUpdate_New
 * stores them and passes on the weight limit and the attack speed; StatUpdate does the same first,
 * and then fits the current life and mana to the new limits and has them shown.
 */
#include "game/rules/CharacterRules.h"

#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/player/PlayData.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

// --- What the server has worked out

void CharacterRules::StatUpdate_New(const BalanceInfo& balanceInfo) {
    // This has to come first, since the speed below is read from the stored values.
    Game()._PlayData->_Stat.SetBalanceInfo(balanceInfo, false);
    Game().ApplyWeightLimit();
    if (const Ref<PC> own = Game()._FieldObjectManage->GetMyPC()) {
        const int speed = Game()._PlayData->_Stat.AtkSpeed();
        own->SetAtkSpeed(static_cast<float>(speed) / 100);
        Log::Info("MyPC : AtkSpeed / {} / BalanceInfoSpeed / {}", own->atkSpeed, speed);
    }
}

void CharacterRules::StatUpdate(const BalanceInfo& balanceInfo) {
    StatUpdate_New(balanceInfo);
    const Stat& stat = Game()._PlayData->_Stat;
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    if (!own) return;
    // This only lowers: 900 becomes 800 under a new maximum of 800, but stays 900 under one of
    // 1000.
    own->currentHP = std::min<int64_t>(own->currentHP, stat.MaxHp());
    own->currentMP = std::min<int64_t>(own->currentMP, stat.MaxMp());
    own->SetHp();
    own->SetMp();
    News::Tell(Refresh::Life);
}
