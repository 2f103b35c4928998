// The last two classes can only be played if the define table allows it.
#pragma once

#include "protocol/enums/Combat.h"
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
