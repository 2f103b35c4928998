// Operations of the market that are not written yet; a written one takes the place of its entry here.
#include "engine/NotBuilt.h"
#include "ui/market/ExcgangeCon_Control_Enrollment.h"
#include "ui/market/ExchangeCon_Register.h"

// Both lists are empty: this entry names no field and no action of the class.
COMPONENT(ExchangeCon_Register, UICon, FIELDS(), ACTIONS())

[[gnu::weak]] void ExcgangeCon_Control_Enrollment::Open(uint32_t, Delegate__Confirm_Exchange_Register) {
    NotBuilt("ExcgangeCon_Control_Enrollment::Open");
}
// A weak definition gives way when the linker finds a normal one with the same signature. If the
// parameters differ, that is another overload, and the entry here stays in use.
[[gnu::weak]] void ExcgangeCon_Control_Enrollment::SetMarketPrice(float, float, float) {
    NotBuilt("ExcgangeCon_Control_Enrollment::SetMarketPrice");
}
// UICon_Exchange::SetTax calls this when the tax changes while the dialog is open and the page of
// own sales is visible.
[[gnu::weak]] void ExcgangeCon_Control_Enrollment::SetTax() {
    NotBuilt("ExcgangeCon_Control_Enrollment::SetTax");
}
// Empty rather than reported, so it can be called without a NotBuilt entry.
[[gnu::weak]] void ExchangeCon_Register::Initialized() {}
[[gnu::weak]] void ExchangeCon_Register::Open() {
    NotBuilt("ExchangeCon_Register::Open");
}
[[gnu::weak]] void ExchangeCon_Register::Close() {
    StopAllRoutines();
}
[[gnu::weak]] void ExchangeCon_Register::ClickListItem(const Ref<ListItem_Item_S>&) {
    NotBuilt("ExchangeCon_Register::ClickListItem");
}
[[gnu::weak]] void ExchangeCon_Register::ClickListItem(const Ref<ListItem_Exchange_Register>&) {
    NotBuilt("ExchangeCon_Register::ClickListItem");
}
// UICon_Exchange::ClickListItem_Button passes presses on to this overload; the one with a number
// is a separate function and needs its own replacement.
[[gnu::weak]] void ExchangeCon_Register::ClickListItemButton(const Ref<ListItem_Exchange_Register>&) {
    NotBuilt("ExchangeCon_Register::ClickListItemButton");
}
[[gnu::weak]] void ExchangeCon_Register::ClickListItemButton(uint32_t) {
    NotBuilt("ExchangeCon_Register::ClickListItemButton");
}
// The market window calls this without looking whether the panel is visible.
[[gnu::weak]] void ExchangeCon_Register::UpdateItem() {
    NotBuilt("ExchangeCon_Register::UpdateItem");
}
[[gnu::weak]] void ExchangeCon_Register::CheckBadge(bool) {
    NotBuilt("ExchangeCon_Register::CheckBadge");
}
[[gnu::weak]] void ExchangeCon_Register::ExchangeMyListResult(std::span<const Trade_MyItem_New>, int) {
    NotBuilt("ExchangeCon_Register::ExchangeMyListResult");
}
// TradeDone passes the action and 0 after registering, taking back or collecting.
[[gnu::weak]] void ExchangeCon_Register::MyListItemProcessResult(int, int) {
    NotBuilt("ExchangeCon_Register::MyListItemProcessResult");
}
[[gnu::weak]] void ExchangeCon_Register::AutoRegistNetworkResult() {
    NotBuilt("ExchangeCon_Register::AutoRegistNetworkResult");
}
[[gnu::weak]] void ExchangeCon_Register::StopAutoRegist() {
    NotBuilt("ExchangeCon_Register::StopAutoRegist");
}
