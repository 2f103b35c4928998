// Books that are not written yet; a written one takes the place of its entry here.
#include "ui/books/UICon_Book_NPC.h"
#include "ui/books/UICon_Book_Record.h"
#include "ui/books/UICon_ConfirmWin_CollectionList.h"
#include "ui/books/UICon_ConfirmWin_RecordOptionProb.h"
#include "ui/books/UICon_ItemBook.h"

#include "engine/NotBuilt.h"

// A weak definition gives way at link time to an ordinary one with the same signature, without a
// duplicate symbol error. The parameter types must therefore match the class exactly. With ELF
// linkers, an ordinary definition inside a static library isn't fetched just to replace a weak one
// that is already linked; its object file has to be linked for another reason.
[[gnu::weak]] void UICon_Book_NPC::CollectResult(int, int, int, int) {
    NotBuilt("UICon_Book_NPC::CollectResult");
}
[[gnu::weak]] void UICon_Book_NPC::ReceiveResult(int, int, int, int, int) {
    NotBuilt("UICon_Book_NPC::ReceiveResult");
}
[[gnu::weak]] void Control_SeasonMonsterDogam::ReceiveSeasonPacket(const SP_SEASON_MONSTER_COLLECTION&) {
    NotBuilt("Control_SeasonMonsterDogam::ReceiveSeasonPacket");
}
[[gnu::weak]] void UICon_Book_Record::SetPieceList() {
    NotBuilt("UICon_Book_Record::SetPieceList");
}
[[gnu::weak]] void UICon_Book_Record::UpdatePiece(uint32_t) {
    NotBuilt("UICon_Book_Record::UpdatePiece");
}
[[gnu::weak]] void UICon_Book_Record::UpdateContentsPower() {
    NotBuilt("UICon_Book_Record::UpdateContentsPower");
}
// The empty braces give false, so a caller is told that there is no badge.
[[gnu::weak]] bool UICon_Book_Record::RecordBook_BadgeCheck() {
    NotBuilt("UICon_Book_Record::RecordBook_BadgeCheck");
    return {};
}
[[gnu::weak]] void UICon_Book_Record::Set_ReceiveRewardButton() {
    NotBuilt("UICon_Book_Record::Set_ReceiveRewardButton");
}
[[gnu::weak]] void RecordPieceInfo::SetButtonState(bool) {
    NotBuilt("RecordPieceInfo::SetButtonState");
}
[[gnu::weak]] void RecordOptionCon::SetOptionList_Reroll(const List<uint32_t>&) {
    NotBuilt("RecordOptionCon::SetOptionList_Reroll");
}
// The pointer is never read, so a null row makes no difference here.
[[gnu::weak]] void RecordOptionCon::Set_MaterialCon(const _TextData_RecordPiece*) {
    NotBuilt("RecordOptionCon::Set_MaterialCon");
}
[[gnu::weak]] void RecordOptionCon::SetOptionList(int, int) {
    NotBuilt("RecordOptionCon::SetOptionList");
}
[[gnu::weak]] bool UICon_Book_NPC::MonsterBook_BadgeCheck(bool) {
    NotBuilt("UICon_Book_NPC::MonsterBook_BadgeCheck");
    return false;
}
[[gnu::weak]] void UICon_ConfirmWin_RecordOptionProb::Open(int) {
    NotBuilt("UICon_ConfirmWin_RecordOptionProb::Open");
}
// The dot of the monster book asks this when there are no new kill levels. False lets it go on to
// its own checks of monsters and groups, while true would keep the dot lit.
[[gnu::weak]] bool Control_SeasonMonsterDogam::HasBadge() {
    NotBuilt("Control_SeasonMonsterDogam::HasBadge");
    return false;
}
