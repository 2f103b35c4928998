// Windows of clones that are not written yet; a written one takes the place of its entry here.
#include "ui/clones/UICon_Clone.h"

#include "engine/NotBuilt.h"

// A weak definition gives way when another linked file defines the same function normally, with no
// error about a duplicate. Control_Clone_Info.cpp does so for this one, so its body is used there
// and not this one.
[[gnu::weak]] void Control_Clone_Info::CloneHPMPUpdata() {
    NotBuilt("Control_Clone_Info::CloneHPMPUpdata");
}
[[gnu::weak]] void UICon_QuickClone::QuickAllHPUpdate() {
    NotBuilt("UICon_QuickClone::QuickAllHPUpdate");
}
[[gnu::weak]] void Control_Clone_Info::SetCloneController() {
    NotBuilt("Control_Clone_Info::SetCloneController");
}
[[gnu::weak]] void Control_Clone_Info::CloneInfoUpdate() {
    NotBuilt("Control_Clone_Info::CloneInfoUpdate");
}
[[gnu::weak]] void Control_Clone_Info::CloneNameSetting() {
    NotBuilt("Control_Clone_Info::CloneNameSetting");
}
[[gnu::weak]] void Control_Clone_Info::SetCloneInventory() {
    NotBuilt("Control_Clone_Info::SetCloneInventory");
}
[[gnu::weak]] void Control_Clone_Info::CloneInvenItemInsert() {
    NotBuilt("Control_Clone_Info::CloneInvenItemInsert");
}
[[gnu::weak]] void Control_Clone_Info::SetCloneExpCoin() {
    NotBuilt("Control_Clone_Info::SetCloneExpCoin");
}
// The parameter type is part of the linked name, so this body gives way only to a definition that
// takes one int as well.
[[gnu::weak]] void Control_Clone_Info::ClickCheckInventory(int) {
    NotBuilt("Control_Clone_Info::ClickCheckInventory");
}
// UICon_Clone.cpp defines this function and UICon_Clone::SetSubTab normally, and those bodies win
// when it is linked.
[[gnu::weak]] void Control_Clone_Setting::SubTabSetting() {
    NotBuilt("Control_Clone_Setting::SubTabSetting");
}
[[gnu::weak]] void UICon_Clone::SetSubTab() {
    NotBuilt("UICon_Clone::SetSubTab");
}
[[gnu::weak]] void UICon_QuickClone::QuickMenuSetting() {
    NotBuilt("UICon_QuickClone::QuickMenuSetting");
}
