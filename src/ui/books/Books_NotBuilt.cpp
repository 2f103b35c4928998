// Books that are not written yet; a written one takes the place of its entry here.
#include "ui/books/UICon_Book_NPC.h"
#include "ui/books/UICon_Book_Record.h"
#include "ui/books/UICon_ConfirmWin_CollectionList.h"
#include "ui/books/UICon_ConfirmWin_RecordOptionProb.h"
#include "ui/books/UICon_ItemBook.h"

#include "engine/NotBuilt.h"

[[gnu::weak]] void UICon_ItemBook::SetDogamList(int) {
    NotBuilt("UICon_ItemBook::SetDogamList");
}
[[gnu::weak]] void UICon_ItemBook::AllRegistUpdateUI(const List<int>&) {
    NotBuilt("UICon_ItemBook::AllRegistUpdateUI");
}
[[gnu::weak]] void UICon_ItemBook::TabBadgeSet() {
    NotBuilt("UICon_ItemBook::TabBadgeSet");
}
[[gnu::weak]] void ItemSujib::SuJibRegistResult() {
    NotBuilt("ItemSujib::SuJibRegistResult");
}
[[gnu::weak]] void ItemSujib::AllSujibRegist(int, const List<int>&) {
    NotBuilt("ItemSujib::AllSujibRegist");
}
[[gnu::weak]] void ItemSujib::ProgressUpdate() {
    NotBuilt("ItemSujib::ProgressUpdate");
}
[[gnu::weak]] void ItemSujib::AllStat_Setting() {
    NotBuilt("ItemSujib::AllStat_Setting");
}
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
[[gnu::weak]] void UICon_ConfirmWin_CollectionList::Open(const std::shared_ptr<ItemLiveData_New>&) {
    NotBuilt("UICon_ConfirmWin_CollectionList::Open");
}
[[gnu::weak]] void UICon_ConfirmWin_RecordOptionProb::Open(int) {
    NotBuilt("UICon_ConfirmWin_RecordOptionProb::Open");
}
[[gnu::weak]] bool Control_SeasonMonsterDogam::HasBadge() {
    NotBuilt("Control_SeasonMonsterDogam::HasBadge");
    return false;
}
[[gnu::weak]] void UICon_ItemBook::Reflesh(bool) {
    NotBuilt("UICon_ItemBook::Reflesh");
}
[[gnu::weak]] void ItemSujib::Reflesh() {
    NotBuilt("ItemSujib::Reflesh");
}
[[gnu::weak]] void UICon_ItemBook::ClickInnerCon(int) {
    NotBuilt("UICon_ItemBook::ClickInnerCon");
}
[[gnu::weak]] void ItemSujib::ClickSubTab(int) {
    NotBuilt("ItemSujib::ClickSubTab");
}
