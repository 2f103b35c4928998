// Some classes can only be played if the define table allows it: see ClassKind::OpenedBy.
#pragma once

#include "engine/Containers.h"
#include "protocol/ClassKinds.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"

inline bool IsClassOpen(PCJob job) {
    const TextData_Define& defines = TextDataHolder::GetTextData_Define();
    const ClassKind* kind = KindOfClass(job);
    return !kind || !kind->OpenedBy || defines.Has(kind->OpenedBy);
}
// A weapon for each class that can be played, that of `own` first.
inline List<ItemDetailType> WeaponsOfClasses(PCJob own) {
    List<ItemDetailType> open;
    for (const ClassKind& kind : classKinds)
        if (IsClassOpen(kind.Class)) open.Insert(kind.Class == own ? 0 : open.Count(), kind.Weapon);
    return open;
}
