// Deaths, restoring what was lost, and revival.
#include "engine/Clock.h"
#include "engine/Log.h"
#include "engine/SceneObject.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/SocialRecords.h"
#include "handlers/NetworkProcess.h"
#include "handlers/Receives.h"
#include "handlers/combat/Shared.h"
#include "handlers/world/Shared.h"
#include "handlers/world/WorldPackets.h"
#include "map/PostProcessManage.h"
#include "map/SkillManage.h"
#include "protocol/Combat.h"
#include "protocol/Items.h"
#include "protocol/Login.h"
#include "protocol/PackedDetails.h"
#include "protocol/Shops.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_AttackInfo.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/death/UICon_Restore.h"
#include "world/FieldNews.h"
#include "world/PC.h"
#include "world/auto/AutoPlay.h"
#include "world/control/PlayerControl.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"

namespace {
// Seconds. Used when the killer isn't in view or the skill or attack that killed is unknown, so
// that a victim still doesn't fall at once.
constexpr float UsualDelay = 0.6f;

// Seconds until the deadly skill is seen to hit; a projectile has to fly first.
float DelayOfSkill(int index, float flight) {
    // The level of the skill isn't known here, so the look of level 1 and its first tier stand for
    // all levels.
    const std::shared_ptr<SkillInfo> info = Game().SkillManage_ ? Game().SkillManage_->GetSkillInfo(index, 1) : nullptr;
    if (!info) return UsualDelay;
    const SkillInfo::Tier& look = info->Tiers[0];
    // Without a projectile the distance doesn't matter, and flight is left out.
    if (look.ProjectileEff.Obj.empty()) return look.ShotEff.DelayTime;
    const auto& skills = TextDataHolder::GetTextData_SKillInfo().m_dicTextData_SKillInfo_New;
    return skills.Contains(index) ? flight + look.ProjectileEff.DelayTime : 0;
}
float DelayOfBlow(uint32_t index, uint32_t detail, float flight) {
    const _TextData_AttackInfo* row = TextDataHolder::GetTextData_AttackInfo()._dicTextData_AttackInfo.Get(index);
    if (!row) return UsualDelay;
    // A blow that shoots nothing needs just the delay of its hit effect; flight, speed and earlier
    // hits count only for shots.
    if (!row->_bAttack_Shot) return row->_strAttack_HitEffectDelay;
    constexpr float Slowest = 0.8f;
    constexpr int MostEarlierHits = 4;
    // 100 per cent gives 1, and 50 gives 0.8 instead of 0.5. The lower bound also keeps a speed of
    // 0 from dividing by zero below.
    const float speed = std::max(static_cast<float>(LastBlowDetail::SpeedPercent.In(detail)) / 100, Slowest);
    // Hit numbers start at 1: the first has 0 before it, the third 2. A 0 also gives 0, and from
    // the sixth on it stays at 4, so a wrong number can't put the death off for long.
    const int earlierHits = std::clamp(LastBlowDetail::Hit.In(detail) - 1, 0, MostEarlierHits);
    // Each earlier hit takes one second at normal speed. With a flight of 0.5, the third hit, 200
    // per cent speed, an effect delay of 0.2 and a hit delay of 0.1, the result is 0.5 + 2.2 / 2 +
    // 0.1 = 1.7.
    return flight + (static_cast<float>(earlierHits) + row->_strAttack_EffectDelay) / speed +
           row->_strAttack_HitEffectDelay;
}
float DelayOfDeath(const Character& killer, const Character& victim, const SP_Die& death) {
    const float flight = FlightTime(killer, victim);
    // Any type other than a blow is treated as a skill, and the index is then looked up among the
    // skills.
    const bool isBySkill = death._ui32AttackType != death.ByBlow;
    return isBySkill ? DelayOfSkill(static_cast<int>(death._ui32AttackIndex), flight)
                     : DelayOfBlow(death._ui32AttackIndex, death._ui32AttackAttackDetail, flight);
}

// Reports to the server's log if the character dies twice within a few seconds, because that can only be a fault.
void ReportIfTooSoon(float before, float now) {
    constexpr float TooSoon = 5;    // seconds
    constexpr int DiesAgain = 1100; // the kind of report
    // 0 means that no death has been noted yet. After a death at 100, one at 104 is reported and
    // one at 105 is not.
    if (before == 0 || now >= before + TooSoon) return;
    const GameMain& game = Game();
    game.networkMain->SendServerLog("Die 5Sec Error",
                                    fmt::format(" / UserInfo : {} / MyMapIndex : {} / MyMapNum : {}",
                                                Game().GetUserInfo(), game.MyMapIndex, game.MyMapNum),
                                    DiesAgain);
}

void StopOwnCharacter(WorldPackets& process) {
    GameMain& game = Game();
    if (game._PostProcessManage) game._PostProcessManage->SetDie(true);
    if (AutoPlay::IsOn()) game.autoPlay->StopAutoPlay();
    const float now = Clock::RealTime();
    // Must come before the new time is stored, or each death would be compared with itself and
    // reported.
    ReportIfTooSoon(process.fDieTime, now);
    process.fDieTime = now;
    game.playerControl->SetLock(true, "death");
    if (MainScreen()) MainScreen()->ReleaseAllToggle();
    game.playerControl->StunNow(STUN::NONE);
    if (UIManager::instance) FieldNews::OwnCharacterDies.Fire();
}

// Puts a restored piece of equipment on again if its place is free.
void WearAgain(uint64_t unique) {
    GameMain& game = Game();
    // The item must be in the inventory already; if it isn't, or its kind is unknown, it stays
    // off.
    const std::shared_ptr<ItemLiveData_New> item = game.inventoryItems_New.Get(unique);
    const _TextData_ItemInfo_New* row = item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
    if (!row) return;
    // Looks only at the set in use. If something is worn in the place named by the item's row,
    // that piece stays on. Without an entry for the set, every place counts as free.
    if (const auto* worn = game.equipedSet_New.Find(game.applyingItemSet))
        for (const auto& [other, place] : *worn)
            if (ToInt(place) == row->iItem_EquipLoc) return;
    if (MainScreen()) MainScreen()->EquipAndUse(unique);
}
} // namespace

// --- Death

void WorldPackets::ReceiveDie(const SP_Die& packet) {
    FieldObjectManage& field = *Game()._FieldObjectManage;
    const uint32_t target = packet.dwFieldUnique_die;
    // Either can be null. Without a killer the usual delay is taken; without a victim there is
    // nothing to show, but the target is still cleared at the end.
    const Ref<Character> killer = FindCharacter(packet.dwFieldUnique_kill), victim = FindCharacter(target);
    if (victim) {
        const float delay = killer ? DelayOfDeath(*killer, *victim, packet) : UsualDelay;
        victim->ClearItemEffects(); // the server ends them, too
        victim->ClearDebuffProcess();
        // The own character keeps its tiles when it dies. For the others they are freed here, so
        // ApplyDisappear doesn't free those of a dead character again unless it is forced.
        if (victim->myType == CharacterType::YOU) {
            Log::Info("Own death : killer {}", uint32_t{packet.dwFieldUnique_kill});
            StopOwnCharacter(*this);
        } else
            field._OccupiedManage.RemoveOccupiedBlocks(target, victim->finaltilexy, victim->tileSize);
        victim->liveSpeed = 1;
        // If another player or an NPC has killed him, there is no sound.
        const bool isHeard = !killer || killer->myType == CharacterType::YOU;
        victim->Die(delay, isHeard);
    } else
        Log::Info("Unknown Die :{}", target);
    // Also done for an unknown victim, so that the player doesn't keep aiming at something that
    // has died.
    Game().playerControl->CheckAndRemoveTarget(target);
}

// --- Restoring what was lost

static void NoteFreeRestores(int today, int bought) {
    // A negative count is kept as 0.
    Game().freeRestoreExpCnt = std::max(today, 0);
    Game().chargeFreeRestoreExpCnt = std::max(bought, 0);
}
void WorldPackets::ReceiveRestoreInfo(const SP_RestoreInfo& packet) {
    GameMain& game = Game();
    // The message holds the complete list. Both records are emptied first, so losses that were
    // restored or have expired don't stay.
    game.dicRestoreExp.Clear();
    game.dicRestoreItem.Clear();
    game.hasNewLosses = false;
    NoteFreeRestores(packet.iFreeRestoreExpCnt, packet.i32AddFreeRestoreCnt);
    for (const RestoreExp& lost : packet.restoreExp) {
        const uint32_t id = lost.uUid;
        // Skips entries without a loss or a time limit. If an id comes twice, the first entry
        // stays.
        if (lost.iLossExp <= 0 || lost.iLossExpType < 0 || lost.iLimitTime == 0 || game.dicRestoreExp.Contains(id))
            continue;
        game.dicRestoreExp.Add(
            id, std::make_shared<RestoreExpData>(
                    RestoreExpData{lost.iLossExp, lost.iLossExpType, lost.iLimitTime, lost.iCashCost, lost.iCoinCost}));
    }
    for (const RestoreItem& lost : packet.restoreItem) {
        auto item = std::make_shared<ItemLiveData_New>(lost.ItemInfo);
        // Read before the item is moved into its record below; afterwards the pointer is empty.
        const uint64_t id = item->unique;
        if (id == 0 || lost.limitTime == 0 || game.dicRestoreItem.Contains(id)) continue;
        game.dicRestoreItem.Add(
            id, std::make_shared<RestoreItemData>(RestoreItemData{lost.limitTime, lost.CoinCost, lost.CashCost,
                                                                  lost.dwItemLimitSecond, std::move(item)}));
    }
    // Told once, after both lists are complete, so that a listener doesn't see half of them.
    News::Tell(Refresh::Losses);
}

void WorldPackets::ReceiveRestore(const SP_Restore& packet) {
    // A refused restoration changes neither the counts nor the recorded losses.
    if (TellIfRefused(packet.iResult)) return;
    NoteFreeRestores(packet.iFreeRestoreExpCnt, packet.i32ResultAddRestoreCnt);
    const uint64_t unique = packet.u64ItemUnique;
    const RestoreType_New kind{packet.iType};
    // Only an item can be worn again; for lost experience the unique number has no use here.
    if (kind == RestoreType_New::ITEM) WearAgain(unique);
    ForgetLoss(kind, unique);
    // Asks the server for what can still be restored.
    if (const auto window = Opened<UICon_Restore>(enum_UICon::UICon_Restore)) window->Open();
}

static const Receives<&WorldPackets::ReceiveDie, &WorldPackets::ReceiveRestoreInfo, &WorldPackets::ReceiveRestore>
    deathMessages;
