#include "ui/character/StatGains.h"

#include "engine/Numbers.h"
#include "game/rules/HeldSkills.h"
#include "protocol/enums/GameState.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_SelectBoxInfo.h"

using Parts16 = BALANCE_POWER_PARTS16;
using Parts32 = BALANCE_POWER_PARTS32;

namespace {
float Weight(CHARACTER_STAT stat) {
    return TextDataHolder::GetTextData_StatWeight().GetStatWeight(ToInt(stat));
}
int Whole(float value) {
    return TruncateToInt<int>(value);
}
// By how much the points change a value. It is a formula of stats, which it gets from a function.
int Change(const StatGains& gains, auto value) {
    const auto before = [&gains](CHARACTER_STAT stat) { return static_cast<float>(gains.Before[ToInt(stat)]); };
    const auto after = [&gains](CHARACTER_STAT stat) {
        return static_cast<float>(gains.Before[ToInt(stat)] + gains.Added[ToInt(stat)]);
    };
    return value(after) - value(before);
}
// What a skill gets out of charm.
int Recovery(int skill, int points) {
    const _TextData_SKillInfo_New* level = HeldSkills::RaisedRow(skill);
    if (!level || level->SkillEffectList.Empty()) return 0;
    return TruncateToInt<int>(_TextData_SKillInfo_New::GetFormulaValue(level->SkillEffectList[0]) * points);
}
} // namespace

int StatGains::Of(BALANCE_POWER_PARTS64 stat) const {
    using enum CHARACTER_STAT;
    const auto most = [this](float points, CHARACTER_STAT kind) {
        return Change(*this, [&](auto at) { return Whole(points * at(kind) + Weight(kind) * at(kind)); });
    };
    constexpr float LifeOfPoint = 8, EnergyOfPoint = 5;
    switch (stat) {
    case BALANCE_POWER_PARTS64::HP: return most(LifeOfPoint, CON);
    case BALANCE_POWER_PARTS64::MP: return most(EnergyOfPoint, WIS);
    default: return 0;
    }
}

int StatGains::Of(Parts32 stat) const {
    using enum CHARACTER_STAT;
    constexpr int LifeSkill = 1003, EnergySkill = 1004;
    constexpr float Attack = 1.5f, Defence = 0.5f; // of a point
    const auto fight = [this](float points, CHARACTER_STAT kind) {
        return Change(*this, [&](auto at) { return Whole((points + Weight(kind)) * at(kind) * 0.5f); });
    };
    const auto recovery = [this](CHARACTER_STAT kind, int skill) {
        return Change(*this, [&](auto at) { return Whole(0.5f * at(kind)); }) + Recovery(skill, Added[ToInt(CHA)]);
    };
    switch (stat) {
    case Parts32::MELEE_ATTACK_POWER: return fight(Attack, STR);
    case Parts32::RANGED_ATTACK_POWER: return fight(Attack, DEX);
    case Parts32::MAGIC_ATTACK_POWER: return fight(Attack, INT);
    case Parts32::MELEE_ATTACK_DEFENSE: return fight(Defence, STR);
    case Parts32::RANGED_ATTACK_DEFENSE: return fight(Defence, DEX);
    case Parts32::MAGIC_ATTACK_DEFENSE: return fight(Defence, INT);
    case Parts32::INCREASE_HP_RECOVERY: return recovery(CON, LifeSkill);
    case Parts32::INCREASE_MP_RECOVERY: return recovery(WIS, EnergySkill);
    case Parts32::INCREASE_ATTACK_CRITICAL_DAMAGE_IGNORE:
        return Change(*this, [](auto at) { return Whole(0.3f * at(CHA) + 5 * Weight(CHA)); });
    case Parts32::INCREASE_WEIGHT: return Change(*this, [](auto at) { return Whole(0.25f * at(CON)); });
    case Parts32::CRITICAL_PER: {
        constexpr int Highest = 70;
        return Change(*this, [&](auto at) {
            return std::min(Highest, Whole(0.01f * at(DEX) * Weight(DEX) + 0.005f * at(CHA) * Weight(CHA)));
        });
    }
    default: return 0;
    }
}

int StatGains::Of(Parts16 stat) const {
    if (stat != Parts16::STATUS_RESISTE_PER && stat != Parts16::STATUS_HIT_PER) return 0;
    return Change(*this, [](auto at) { return Whole(0.025f * at(CHARACTER_STAT::CHA)); });
}
