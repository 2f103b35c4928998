// Operations of the buff windows that are not written yet; a written one takes the place of its entry here.
#include "ui/skills/UICon_Mugong.h"
#include "ui/skills/BuffInfoManager.h"
#include "ui/skills/UICon_Buff.h"
#include "ui/skills/UICon_SkillUpgrade.h"

#include "engine/NotBuilt.h"
#include "ui/skills/UICon_Confirm_SkillUpgarde_New.h"

// A weak definition yields to an ordinary one when the program is linked, so the real method can
// be added in its own source without a clash over two definitions. Its class and parameter types
// have to match exactly, as they are part of the linked name; otherwise this entry stays in force.
[[gnu::weak]] void BuffInfoManager::RemoveShortIcon(int) {
    NotBuilt("BuffInfoManager::RemoveShortIcon");
}
[[gnu::weak]] void BuffInfoManager::RemoveItemBuffIcon(int) {
    NotBuilt("BuffInfoManager::RemoveItemBuffIcon");
}
// The name in the text is typed by hand and isn't tied to the method, so renaming one means
// changing the other.
[[gnu::weak]] void UICon_Buff::RemoveBuffListItem(int) {
    NotBuilt("UICon_Buff::RemoveBuffListItem");
}
[[gnu::weak]] void BuffInfoManager::SetPkGrade() {
    NotBuilt("BuffInfoManager::SetPkGrade");
}
// The buff comes by reference and no copy is kept, so this entry doesn't prolong its life.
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
[[gnu::weak]] void BuffInfoManager::SetVillain(bool) {
    NotBuilt("BuffInfoManager::SetVillain");
}
[[gnu::weak]] void UICon_Buff::ReSet() {
    NotBuilt("UICon_Buff::ReSet");
}
[[gnu::weak]] void BuffInfoManager::SetHide() {
    NotBuilt("BuffInfoManager::SetHide");
}
[[gnu::weak]] void BuffInfoManager::SetPassiveSkill() {
    NotBuilt("BuffInfoManager::SetPassiveSkill");
}
[[gnu::weak]] void BuffInfoManager::SetBuffIcon() {
    NotBuilt("BuffInfoManager::SetBuffIcon");
}
// SkillUpgradeCon.cpp has an ordinary definition of this method, which wins when both are linked.
// A linker doesn't usually fetch an object from a static library merely to replace a weak
// definition, so written methods should be linked in directly.
[[gnu::weak]] void SkillUpgradeCon::SkilInfoSet(int) {
    NotBuilt("SkillUpgradeCon::SkilInfoSet");
}
[[gnu::weak]] void UICon_SkillUpgrade::RefreshSkill(int) {
    NotBuilt("UICon_SkillUpgrade::RefreshSkill");
}
[[gnu::weak]] void UICon_SkillUpgrade::SkillLevelUpEffect(int) {
    NotBuilt("UICon_SkillUpgrade::SkillLevelUpEffect");
}
[[gnu::weak]] void BuffInfoManager::SetEffectIcon(enum_SmallBuffType, bool) {
    NotBuilt("BuffInfoManager::SetEffectIcon");
}
[[gnu::weak]] void BuffInfoManager::SetTransformIcon(const std::shared_ptr<IBuff_Base>&) {
    NotBuilt("BuffInfoManager::SetTransformIcon");
}
[[gnu::weak]] void BuffInfoManager::SetSinsuIcon(const std::shared_ptr<IBuff_Base>&) {
    NotBuilt("BuffInfoManager::SetSinsuIcon");
}
[[gnu::weak]] void BuffInfoManager::AddItemBuffIcon(int) {
    NotBuilt("BuffInfoManager::AddItemBuffIcon");
}
// All ten parameter types count for the match, including the seven strings in a row.
[[gnu::weak]] void UICon_Confirm_SkillUpgarde_New::ConfirmSkillUpgarde(Dele_Confirm_SkillUpgarde, int, uint64_t,
                                                                       const std::string&, const std::string&,
                                                                       const std::string&, const std::string&,
                                                                       const std::string&, const std::string&,
                                                                       const std::string&) {
    NotBuilt("UICon_Confirm_SkillUpgarde_New::ConfirmSkillUpgarde");
}
[[gnu::weak]] void UICon_Mugong::BadGeUpdate(int, int) {
    NotBuilt("UICon_Mugong::BadGeUpdate");
}
