// Operations of the buff windows that are not written yet; a written one takes the place of its entry here.
#include "ui/skills/BuffInfoManager.h"
#include "ui/skills/UICon_Buff.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void BuffInfoManager::RemoveShortIcon(int) {
    NotBuilt("BuffInfoManager::RemoveShortIcon");
}
[[gnu::weak]] void BuffInfoManager::RemoveItemBuffIcon(int) {
    NotBuilt("BuffInfoManager::RemoveItemBuffIcon");
}
[[gnu::weak]] void UICon_Buff::RemoveBuffListItem(int) {
    NotBuilt("UICon_Buff::RemoveBuffListItem");
}
[[gnu::weak]] void BuffInfoManager::SetPkGrade() {
    NotBuilt("BuffInfoManager::SetPkGrade");
}
[[gnu::weak]] void BuffInfoManager::AddBuffIcon(const std::shared_ptr<IBuff_Base>&, int) {
    NotBuilt("BuffInfoManager::AddBuffIcon");
}
[[gnu::weak]] void BuffInfoManager::RemoveBuffIcon(int) {
    NotBuilt("BuffInfoManager::RemoveBuffIcon");
}
[[gnu::weak]] void BuffInfoManager::SetTextAwakeEffect_OnAwake() {
    NotBuilt("BuffInfoManager::SetTextAwakeEffect_OnAwake");
}
[[gnu::weak]] void UICon_Buff::SetBuffListItem(int) {
    NotBuilt("UICon_Buff::SetBuffListItem");
}
