// Tables of growth systems that are not written yet; a written one takes the place of its entry here.
#include "tables/TextDataHolder.h"
#include "tables/growth/TextData_Awakening.h"
#include "tables/growth/TextData_RelicPartsInfo.h"
#include "tables/growth/TextData_SinSuCollectionInfo.h"
#include "tables/growth/TextData_SoulFire.h"
#include "tables/growth/TextData_TransformCollectionInfo.h"

// A static inside a template exists once per type and is made at the first call. Every later call
// for that type returns the same empty table, so references to it stay valid.
template <typename Table>
static Table& Empty() {
    static Table table;
    return table;
}

// Weak definitions give way to an ordinary one at link time instead of clashing with it.
// Collections.cpp has such ordinary definitions for both collection tables.
[[gnu::weak]] TextData_Awakening& TextDataHolder::GetTextData_Awakening() {
    return Empty<TextData_Awakening>();
}
[[gnu::weak]] TextData_RelicPartsInfo& TextDataHolder::GetTextData_RelicPartsInfo() {
    return Empty<TextData_RelicPartsInfo>();
}
[[gnu::weak]] TextData_SinSuCollectionInfo& TextDataHolder::GetTextData_SinSuCollectionInfo() {
    return Empty<TextData_SinSuCollectionInfo>();
}
[[gnu::weak]] TextData_SoulFire& TextDataHolder::GetTextData_SoulFire() {
    return Empty<TextData_SoulFire>();
}
[[gnu::weak]] TextData_TransformCollectionInfo& TextDataHolder::GetTextData_TransformCollectionInfo() {
    return Empty<TextData_TransformCollectionInfo>();
}
