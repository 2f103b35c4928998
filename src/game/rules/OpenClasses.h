// The last two classes can only be played if the define table allows it.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Combat.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

inline bool IsClassOpen(PCJob job) {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    switch (job) {
    case PCJob::Fighter: return defines.Has("Fighter_Active");
    case PCJob::Gunner: return defines.Has("Gunner_Active");
    default: return true;
    }
}
// A weapon for each class that can be played, that of `own` first.
inline List<ItemDetailType> WeaponsOfClasses(PCJob own) {
    using enum ItemDetailType;
    static constexpr std::pair<PCJob, ItemDetailType> weapons[] = {
        {PCJob::SwordsMan, SWORD}, {PCJob::Archer, BOW},   {PCJob::Magician, FAN}, {PCJob::Monk, MONK},
        {PCJob::Doctor, Needle},   {PCJob::Fighter, FIST}, {PCJob::Gunner, GUN}};
    List<ItemDetailType> open;
    for (const auto& [job, weapon] : weapons)
        if (IsClassOpen(job)) open.Insert(job == own ? 0 : open.Count(), weapon);
    return open;
}
