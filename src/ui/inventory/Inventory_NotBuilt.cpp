// Operations around the inventory that are not written yet; a written one takes the place of its entry here.
#include "engine/NotBuilt.h"
#include "ui/character/UICon_Charinfo.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_SlotAdd.h"
#include "ui/settings/BadgeManager_New.h"

[[gnu::weak]] void UICon_SlotAdd::Open(int) {
    NotBuilt("UICon_SlotAdd::Open");
}
[[gnu::weak]] bool UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(enum_TradeListOpenType) {
    NotBuilt("UICon_Confirm_TradeList::IsNowOpenedBy_ThisType");
    return {};
}
[[gnu::weak]] void UICon_Confirm_TradeList::Set(const Dictionary<uint64_t, Item>&, enum_TradeListOpenType,
                                                Dele_Confirm_TradeList_LiveData,
                                                Dele_Confirm_TradeList_LiveData_Update) {
    NotBuilt("UICon_Confirm_TradeList::Set");
}
[[gnu::weak]] void UICon_Confirm_TradeList::SetIsUseCheckBox(bool) {
    NotBuilt("UICon_Confirm_TradeList::SetIsUseCheckBox");
}
[[gnu::weak]] Ref<SceneObject> UICon_Confirm_TradeList::Check_On_ThisObj(const Ref<SceneObject>&) {
    NotBuilt("UICon_Confirm_TradeList::Check_On_ThisObj");
    return {};
}
[[gnu::weak]] void UICon_Confirm_TradeList::CheckOff(const Ref<SceneObject>&) {
    NotBuilt("UICon_Confirm_TradeList::CheckOff");
}
[[gnu::weak]] bool UICon_Confirm_TradeList::IsHasCheckedObj(const Ref<SceneObject>&) {
    NotBuilt("UICon_Confirm_TradeList::IsHasCheckedObj");
    return {};
}
[[gnu::weak]] void UICon_Confirm_TradeList::ChangeNum(bool, const Item&, int) {
    NotBuilt("UICon_Confirm_TradeList::ChangeNum");
}
[[gnu::weak]] bool UICon_Confirm_TradeList::IsValid(const Item&) {
    NotBuilt("UICon_Confirm_TradeList::IsValid");
    return {};
}
[[gnu::weak]] bool UICon_Confirm_TradeList::IsOnList(const Item&, int&) {
    NotBuilt("UICon_Confirm_TradeList::IsOnList");
    return {};
}
[[gnu::weak]] void UICon_Confirm_TradeList::SetGuildArmoryAddConifrmUIOpen() {
    NotBuilt("UICon_Confirm_TradeList::SetGuildArmoryAddConifrmUIOpen");
}
[[gnu::weak]] void GuildArmoryCon::CoGuildArmoryAddInvenBGUI_Open() {
    NotBuilt("GuildArmoryCon::CoGuildArmoryAddInvenBGUI_Open");
}
[[gnu::weak]] void GuildArmoryCon::GuildArmoryAddInvenBGUI_Close() {
    NotBuilt("GuildArmoryCon::GuildArmoryAddInvenBGUI_Close");
}
[[gnu::weak]] void GuildArmoryCon::UpdateGuildArmoryAddInvenPercentBar(float, int, bool) {
    NotBuilt("GuildArmoryCon::UpdateGuildArmoryAddInvenPercentBar");
}
[[gnu::weak]] void UICon_Munpa::SetMainTabSelected(bool) {
    NotBuilt("UICon_Munpa::SetMainTabSelected");
}
[[gnu::weak]] bool BadgeManager_New::IsContainsItem_Inven(uint64_t) {
    NotBuilt("BadgeManager_New::IsContainsItem_Inven");
    return false;
}
[[gnu::weak]] void BadgeManager_New::ClearList_InvenBadgeUnique(const List<uint64_t>&, bool) {
    NotBuilt("BadgeManager_New::ClearList_InvenBadgeUnique");
}
