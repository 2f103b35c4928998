// Blows of players that hit several times, and the quick blows that follow some skills. Clients show the hits one after
// the other.
#include "protocol/PackedDetails.h"
#include "server/field/Field.h"
#include "server/growth/SkillState.h"

#include <numeric>

namespace Server {

uint32_t Field::Swing::Damage() const {
    const auto add = [](uint32_t sum, Blow blow) { return sum + blow.Damage; };
    return std::accumulate(OtherHand.begin(), OtherHand.end(), std::accumulate(Hits.begin(), Hits.end(), 0u, add), add);
}
bool Field::Swing::IsCritical() const {
    return std::ranges::any_of(Hits, &Blow::IsCritical);
}

// The hits stop as soon as the target has fallen.
Field::Swing Field::SwingOf(const Hero& hero, int life, const std::function<Blow()>& roll) const {
    const JobKind& job = world.Jobs.at(hero.Job);
    Swing swing(Blow{});
    for (swing.Count = 0; swing.Count < job.Hits && swing.Damage() < static_cast<uint32_t>(life); ++swing.Count) {
        const auto place = static_cast<size_t>(swing.Count);
        const Blow hit = roll();
        swing.Hits[place] = hit;
        if (swing.Damage() < static_cast<uint32_t>(life))
            swing.OtherHand[place] = {hit.Damage * static_cast<uint32_t>(job.Second) / 100, hit.IsCritical};
    }
    return swing;
}

SP_Attack Field::RecordOf(uint32_t attacker, int row, uint32_t target, Spot at, const Swing& swing,
                          int hpPercent) const {
    SP_Attack record;
    record.dwFieldUnique = attacker;
    record.dwFieldUnique_Target = target;
    record._position = at.Packed();
    record._result = HitDetail::Outcome.Of(swing.Damage() == 0 ? HitDetail::Missed : HitDetail::Hit) |
                     HitDetail::LifePercent.Of(hpPercent);
    record._i32AttackCount = static_cast<uint8_t>(HitCount::First.Of(swing.Count) | HitCount::Second.Of(swing.Count));
    for (int i = 0; i < swing.Count; i++) {
        const auto place = static_cast<size_t>(i);
        const Blow hit = swing.Hits[place], second = swing.OtherHand[place];
        record._ui32Damage[i] = hit.Damage;
        record.ui32ExtraDamage[i] = second.Damage;
        record.AttackType[i] = AttackRow::Of(row, hit.IsCritical);
        record.Critical |= static_cast<uint8_t>(hit.IsCritical << i);
        record.ExtraCritical |= static_cast<uint8_t>(second.IsCritical << i);
    }
    return record;
}

SP_ATTACK_EXTRA Field::FollowUp(const SP_Skill& hit, const Hero& hero, int life) const {
    constexpr uint32_t Part = 4; // each quick blow does a quarter of the skill's damage
    const int skill = static_cast<int>(hit.iSkillIndex), most = world.Skills.at(skill).At(hit.iSkillLv).Follows;
    SP_ATTACK_EXTRA blows;
    blows.dwFieldUnique = hit.dwFieldUnique1;
    blows.dwFieldUnique_Target = hit.dwFieldUnique2;
    blows._position = hit._position;
    // The first quick blow is sent even when the skill has killed the target: clients show the skill with it.
    for (int i = 0; i < most && hit.uDamage != 0 && (i == 0 || life > 0); i++) {
        blows._ui32Damage[i] = std::max(1u, hit.uDamage / Part);
        blows._ui32AttackType[i] = AttackRow::Of(hero.Job, false);
        blows._i32AttackCount++;
        life -= static_cast<int>(blows._ui32Damage[i]);
    }
    return blows;
}

} // namespace Server
