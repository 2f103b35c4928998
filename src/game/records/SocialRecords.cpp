/*
 * Turns received numbers and clone settings into the records' own types.
 */
#include "game/records/SocialRecords.h"

#include "protocol/ClassKinds.h"
#include "protocol/Growth.h"

PCJob JobNumbered(uint32_t number) {
    // The cast accepts any number; KindOfClass then sorts out unknown ones.
    const PCJob job{static_cast<int32_t>(number)};
    return KindOfClass(job) ? job : PCJob::SwordsMan;
}

void CloneSetting::DataCopy(const stCloneSetting& other) {
    *this = {other.i32PresetNumber, other.i32CloneType, other.i32Setting1, other.i32Setting2};
}
