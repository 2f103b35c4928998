// Receives attacks. An attack has up to five hits, and each hit can have extra damage.
#include "engine/Clock.h"
#include "engine/Log.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "handlers/Receives.h"
#include "handlers/combat/Blows.h"
#include "handlers/combat/CombatPackets.h"
#include "handlers/world/Shared.h"
#include "map/SkillManage.h"
#include "protocol/Combat.h"
#include "protocol/Login.h"
#include "protocol/PackedValues.h"
#include "world/Character.h"
#include "world/field/AssetInfos.h"

namespace {
// Extra damage appears in short intervals, beginning with the hit.
float DelayOfExtra(int place, float untilHit) {
    constexpr float Between = 0.1f;
    return Between * static_cast<float>(place + 1) + untilHit;
}

// Both kinds of attack messages have the same fields for attacker, target and place.
template <typename Packet>
Blow Told(const Packet& packet, HitWord word, uint32_t damage, uint32_t kind, bool isCritical, float delay) {
    const Int3 tile = PackedValues::TileOf(packet._position);
    return {word, packet.dwFieldUnique, packet.dwFieldUnique_Target, tile, damage, kind, isCritical, delay};
}

// The outcome of a single hit: one without damage has missed, unless the whole attack was refused.
HitWord WordOfHit(const HitWord& ofAttack, uint32_t damage) {
    if (ofAttack.IsRefused()) return ofAttack;
    return ofAttack.With(damage == 0 ? HitDetail::Missed : HitDetail::Hit);
}

int CountOfHits(const SP_Attack& packet) {
    const int first = HitCount::First.In(packet._i32AttackCount), second = HitCount::Second.In(packet._i32AttackCount);
    if (second == 0) return 1;
    return std::min(second, std::clamp(first, 1, packet._ui32Damage.Count()));
}

// The life that the target's bar shows after each hit. It falls by the same amount with every hit that does damage.
List<int> LifeAfterHits(const SP_Attack& packet, int count, int before, int afterwards) {
    int damaging = 0;
    for (int i = 0; i < count; ++i) damaging += packet._ui32Damage[i] != 0;
    const float step = damaging == 0 ? 0 : static_cast<float>(before - afterwards) / static_cast<float>(damaging);
    List<int> life;
    int toCome = damaging;
    for (int i = 0; i < count; ++i) {
        if (packet._ui32Damage[i] != 0) --toCome;
        life.Add(afterwards + static_cast<int>(step * static_cast<float>(toCome)));
    }
    return life;
}

// How long before the hit an effect has to start so that both are seen at the same moment.
float LeadOf(const SkillDelayCahsing& kept, SkillManage& skills) {
    const std::shared_ptr<SkillInfo> info = skills.GetSkillInfo(kept.cashingSid, kept.cashingSlv);
    if (!info) return 0;
    const SkillInfo::Tier& tier = info->TierOf(kept.cashingSlv, kept.cashingProficiency);
    if (kept.cashingType == SP_Skill::Begins) return tier.ShotEff.DelayTime;
    if (kept.cashingType == SP_Skill::Hits) return tier.TargetEff.DelayTime;
    return 0;
}
} // namespace

void CombatPackets::ReceiveAttack(const SP_Attack& packet) {
    const uint32_t who = packet.dwFieldUnique, target = packet.dwFieldUnique_Target, result = packet._result;
    const HitWord word{result};
    if (word.IsRefused()) Log::Info("SM_ATTACK Fail : {}", result);
    const Ref<Character> attacker = FindCharacter(who), victim = FindCharacter(target);
    if (attacker && attacker->myType == CharacterType::YOU) {
        Log::Info("SM_ATTACK : {} -> {} miss {} hp {} anim {}", who, target, word.Outcome(), word.Life(),
                  word.Animation());
        constexpr float StandsStill = 0.5f; // in seconds: the character can't walk on while it strikes
        Game()._PlayData->_MoveCool = Clock::RealTime() + StandsStill;
    }
    const int count = CountOfHits(packet);
    const float interval = attacker && attacker->atkSpeed > 0 ? 1 / attacker->atkSpeed : 0;
    const List<int> life = LifeAfterHits(packet, count, victim ? victim->GetHPPer() : word.Life(), word.Life());
    for (int i = 0; i < count; ++i) {
        const uint32_t damage = packet._ui32Damage[i], extra = packet.ui32ExtraDamage[i];
        const HitWord ofHit = WordOfHit(word, damage);
        const Blow blow = Told(packet, ofHit, damage, packet.AttackType[i], packet.Critical >> i & 1,
                               interval * static_cast<float>(i));
        if (packet.TargetType != SP_Attack::MainTarget)
            ShowHitBeside(blow, life[i], _fAttackAnimDelay);
        else if (const UntilOthersFollow wait = ShowMainHit(blow, life[i]))
            _fAttackAnimDelay = *wait;
        if (extra != 0)
            ShowExtraDamage(Told(packet, ofHit, extra, packet.AttackType[i], packet.ExtraCritical >> i & 1,
                                 DelayOfExtra(i, _fAttackAnimDelay)));
    }
    if (!attacker) return;
    constexpr float ShortestSwing = 0.25f;
    const float length = interval * static_cast<float>(count);
    if (length < ShortestSwing) attacker->AttackDelay(ShortestSwing - length);
    attacker->Count(attacker->counters.sp_AttackCount); // for a statistic that developers can look at
}

void CombatPackets::ReceiveAttackExtra(const SP_ATTACK_EXTRA& packet) {
    const uint32_t who = packet.dwFieldUnique, target = packet.dwFieldUnique_Target;
    const HitWord ofAttack{packet._result};
    if (ofAttack.IsRefused()) Log::Info("SM_ATTACK_EXTRA Fail : {}", ofAttack.Value);
    bool hasHit = false;
    for (int i = 0; i < packet._ui32Damage.Count(); ++i) {
        const uint32_t damage = packet._ui32Damage[i];
        if (damage == 0) continue; // nobody sees that extra damage has missed
        const HitWord word = WordOfHit(ofAttack, damage);
        hasHit |= word.Outcome() == HitDetail::Hit;
        ShowExtraDamage(Told(packet, word, damage, packet._ui32AttackType[i], packet.i32Critical >> i & 1,
                             DelayOfExtra(i, _fAttackAnimDelay)));
    }
    if (!hasHit) { // the skill has missed, so its effects mustn't appear with the next attack
        _List_skillDelayCahsing.RemoveAll(
            [&](const SkillDelayCahsing& kept) { return kept.cashingWho == who && kept.cashingTarget == target; });
        return;
    }
    // Extra damage comes right after its skill. So kept effects for other targets have missed theirs, and go unseen.
    const Ref<SkillManage> skills = Game().SkillManage_;
    for (const SkillDelayCahsing& kept : std::exchange(_List_skillDelayCahsing, {})) {
        if (!skills || kept.cashingTarget != target) continue;
        skills->SkillEff(kept.cashingSid, {.Level = kept.cashingSlv,
                                           .Proficiency = kept.cashingProficiency,
                                           .Type = kept.cashingType,
                                           .Who = kept.cashingWho,
                                           .Target = kept.cashingTarget,
                                           .LetsGoAfter = _fAttackAnimDelay - LeadOf(kept, *skills),
                                           .Flight = kept.cashingMoveT,
                                           .Distance = kept.cashingFlyDistance});
    }
}

void CombatPackets::ReceiveRegistance(const SP_REGIST_UI& packet) {
    if (const Ref<Character> character = FindCharacter(packet._i32FieldUnique)) character->Registance();
}

void CombatPackets::ReceiveStiffness(const SP_STIFFNESS& packet) {
    Game().StiffnessProcess(packet);
}

static const Receives<&CombatPackets::ReceiveAttack, &CombatPackets::ReceiveAttackExtra,
                      &CombatPackets::ReceiveRegistance, &CombatPackets::ReceiveStiffness>
    attackMessages;
