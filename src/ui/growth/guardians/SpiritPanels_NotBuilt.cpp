// Panels of the windows of guardians and transforms that are not written yet.
#include "engine/NotBuilt.h"
#include "ui/growth/guardians/Control_AppearanceCon.h"
#include "ui/growth/guardians/SpiritCollection.h"
#include "ui/growth/guardians/SpiritSynthesis.h"

// A weak definition gives way: if another source file defines the same function in the ordinary
// way, the linker takes that one and reports no duplicate. Otherwise a call lands here and hands
// the function's name to NotBuilt.
[[gnu::weak]] void Control_AppearanceCon::Open() {
    NotBuilt("Control_AppearanceCon::Open");
}
[[gnu::weak]] void Control_AppearanceCon::ClickListItem(const Ref<SpiritRow>&) {
    NotBuilt("Control_AppearanceCon::ClickListItem");
}
[[gnu::weak]] void Control_AppearanceCon::SinsuAwakenSkillUpdate(int) {
    NotBuilt("Control_AppearanceCon::SinsuAwakenSkillUpdate");
}
[[gnu::weak]] void Control_AppearanceCon::TransformAwakenSkillUpdate(int) {
    NotBuilt("Control_AppearanceCon::TransformAwakenSkillUpdate");
}
// The parameters have no names, as the body reads none, but their types must match those of an
// ordinary definition for it to take over.
[[gnu::weak]] void Control_AppearanceCon::AwakenEffectUpdate(enum_AppearanceType, int) {
    NotBuilt("Control_AppearanceCon::AwakenEffectUpdate");
}
[[gnu::weak]] void SpiritSynthesis::AddPageData(int) {
    NotBuilt("SpiritSynthesis::AddPageData");
}
[[gnu::weak]] void SpiritSynthesis::PageReset_Combine() {
    NotBuilt("SpiritSynthesis::PageReset_Combine");
}
[[gnu::weak]] void SpiritCollection::SetList() {
    NotBuilt("SpiritCollection::SetList");
}
