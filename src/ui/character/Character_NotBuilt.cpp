// Windows of the own character that are not written yet; a written one takes the place of its entry here.
#include "ui/character/UICon_Charinfo.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_Charinfo::UpdateInfo(bool) {
    NotBuilt("UICon_Charinfo::UpdateInfo");
}
[[gnu::weak]] void UICon_Charinfo::SetTendency() {
    NotBuilt("UICon_Charinfo::SetTendency");
}
