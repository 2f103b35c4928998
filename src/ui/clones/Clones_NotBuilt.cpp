// Windows of clones that are not written yet; a written one takes the place of its entry here.
#include "ui/clones/UICon_Clone.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void Control_Clone_Info::CloneHPMPUpdata() {
    NotBuilt("Control_Clone_Info::CloneHPMPUpdata");
}
[[gnu::weak]] void UICon_QuickClone::QuickAllHPUpdate() {
    NotBuilt("UICon_QuickClone::QuickAllHPUpdate");
}
