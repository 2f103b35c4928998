// Books that are not written yet; a written one takes the place of its entry here.
#include "ui/books/UICon_PVPBook.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void PVPBookCon_Record::SetMsg(uint32_t, const std::string&, const std::string&, const std::string&) {
    NotBuilt("PVPBookCon_Record::SetMsg");
}
[[gnu::weak]] void PVPBookCon_Record::RevengeResult(bool) {
    NotBuilt("PVPBookCon_Record::RevengeResult");
}
[[gnu::weak]] void PVPBookCon_Villain::ReceiveList() {
    NotBuilt("PVPBookCon_Villain::ReceiveList");
}
[[gnu::weak]] void UICon_PVPBook::SetHakSalList(int, std::span<const stServerHaksalPlayerInfo>) {
    NotBuilt("UICon_PVPBook::SetHakSalList");
}
[[gnu::weak]] void UICon_PVPBook::SetKillingBookData(const SP_KillingBook_List&) {
    NotBuilt("UICon_PVPBook::SetKillingBookData");
}
