/*
 * Sorts item options into fixed lists, one for each kind of attack and one each for life and
 * energy, and answers every question by searching them. An option is converted by its place: it is
 * found in one list, and the entry at the same place in another list is the result. The static
 * methods need only a class or options, while the const ones compare MyJob with TargetJob, so both
 * must be set before these are called.
 */
#include "protocol/JobChangeOptions.h"

#include "protocol/enums/Items.h"

namespace {
constexpr int Number(Item_Option option) {
    return static_cast<int>(option);
}
using enum Item_Option;
// The lists for life and for energy correspond: options at the same place are counterparts.
constexpr std::array hpOptions{Number(ITO_ADD_HP), Number(ITO_ADD_HP_NATURAL_RECOVERY), Number(ITO_ADD_HP_RECOVERY),
                               Number(ITO_HP_RECOVERY), Number(ITO_HP_RECOVERY_PERSENT)};
constexpr std::array mpOptions{Number(ITO_ADD_MP), Number(ITO_ADD_MP_NATURAL_RECOVERY), Number(ITO_ADD_MP_RECOVERY),
                               Number(ITO_MP_RECOVERY), Number(ITO_MP_RECOVERY_PERSENT)};
// The three attack lists correspond by place too, so a new option must go into all three at the
// same place.
constexpr std::array meleeAtkOptions{Number(ITO_MELEE_ATTACK), Number(ITO_MELEE_DAMAGE), Number(ITO_MELEE_SKILL_DAMAGE),
                                     Number(ITO_MELEE_ADD_DAMAGE), Number(ITO_MELEE_DEFENSE_IGNORE)};
constexpr std::array rangedAtkOptions{Number(ITO_RANGED_ATTACK), Number(ITO_RANGED_DAMAGE),
                                      Number(ITO_RANGED_SKILL_DAMAGE), Number(ITO_RANGED_ADD_DAMAGE),
                                      Number(ITO_RANGED_DEFENSE_IGNORE)};
constexpr std::array sorceryAtkOptions{Number(ITO_SORCERY_ATTACK), Number(ITO_SORCERY_DAMAGE),
                                       Number(ITO_SORCERY_SKILL_DAMAGE), Number(ITO_SORCERY_ADD_DAMAGE),
                                       Number(ITO_SORCERY_DEFENSE_IGNORE)};

using Options = std::span<const int>;
int PlaceIn(Options options, int option) { // -1: it isn't among them
    const auto found = std::find(options.begin(), options.end(), option);
    return found == options.end() ? -1 : static_cast<int>(found - options.begin());
}
bool IsIn(Options options, int option) {
    return PlaceIn(options, option) >= 0;
}
// One match is enough; an empty list of wanted options gives false.
bool HasOneOf(Options options, const List<int>& wanted) {
    return std::any_of(wanted.begin(), wanted.end(), [&](int option) { return IsIn(options, option); });
}
// Gives 0 for an option that isn't in the first list. The place isn't checked against the second
// list, which must therefore be at least as long as the first. From melee to ranged,
// ITO_MELEE_DAMAGE is at place 1 and becomes ITO_RANGED_DAMAGE.
int Counterpart(Options from, Options to, int option) {
    const int place = PlaceIn(from, option);
    return place < 0 ? 0 : to[static_cast<size_t>(place)];
}
} // namespace

std::span<const int> JobChangeOptions::GetJobAtkOption(PCJob job) {
    switch (GetAttackType(job)) {
    case Melee: return meleeAtkOptions;
    case Ranged: return rangedAtkOptions;
    case Sorcery: return sorceryAtkOptions;
    case NoAttack: break;
    }
    // An empty list contains no option, so a class without an attack matches none.
    return {};
}
bool JobChangeOptions::IsAtkOption(int option) {
    return IsIn(meleeAtkOptions, option) || IsIn(rangedAtkOptions, option) || IsIn(sorceryAtkOptions, option);
}

bool JobChangeOptions::IsHpOption(int option) {
    return IsIn(hpOptions, option);
}
bool JobChangeOptions::IsMpOption(int option) {
    return IsIn(mpOptions, option);
}
bool JobChangeOptions::IsValidHpMpOption(PCJob pcJob, int option) {
    switch (GetAttackType(pcJob)) {
    case Sorcery: return IsMpOption(option);
    case Melee:
    case Ranged: return IsHpOption(option);
    case NoAttack: break;
    }
    return false;
}
int JobChangeOptions::GetHpOption(int mpOption) {
    return Counterpart(mpOptions, hpOptions, mpOption);
}
int JobChangeOptions::GetMpOption(int hpOption) {
    return Counterpart(hpOptions, mpOptions, hpOption);
}

bool JobChangeOptions::IsValidChangeOption(int option) {
    return IsHpMpOption(option) || IsAtkOption(option);
}
bool JobChangeOptions::IsAllJobHpMpOptions(const List<int>& options) {
    return HasOneOf(hpOptions, options) && HasOneOf(mpOptions, options);
}
// One option of each kind is enough, and they needn't be counterparts.
bool JobChangeOptions::IsAllJobAtkOptions(const List<int>& options) {
    return HasOneOf(meleeAtkOptions, options) && HasOneOf(rangedAtkOptions, options) &&
           HasOneOf(sorceryAtkOptions, options);
}

// --- For this change of class

bool JobChangeOptions::IsChangableHpMpOption(int option) const {
    // Between melee and ranged classes this is false, as both need life; a change to or from
    // sorcery makes a difference.
    return IsValidHpMpOption(MyJob, option) && !IsValidHpMpOption(TargetJob, option);
}
int JobChangeOptions::GetChangedAtkOption(int curOption) const {
    const Options own = GetJobAtkOption(MyJob), wanted = GetJobAtkOption(TargetJob);
    // With an empty target list, Counterpart would read past its end. With the same kind of
    // attack, it would return the option itself, which would then count as changeable.
    const bool isOtherAttack = !wanted.empty() && GetAttackType(MyJob) != GetAttackType(TargetJob);
    return isOtherAttack ? Counterpart(own, wanted, curOption) : 0;
}
bool JobChangeOptions::IsChangableMyAtkOption(int curOption) const {
    return GetChangedAtkOption(curOption) != 0;
}
bool JobChangeOptions::IsTargetAtkOption(int option) const {
    return IsIn(GetJobAtkOption(TargetJob), option);
}
bool JobChangeOptions::IsChangableMyOption(int option) const {
    return IsChangableMyAtkOption(option) || IsChangableHpMpOption(option);
}
// Unlike IsChangableMyOption, this ignores the old class, so an attack option stays valid when
// both classes attack alike.
bool JobChangeOptions::IsChangableTargetOption(int option) const {
    return IsTargetAtkOption(option) || IsValidHpMpOption(TargetJob, option);
}
