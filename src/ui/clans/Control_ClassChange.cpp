/*
 * Picks a new rank for one member of the clan. Open counts the taken places, fills the rows of
 * ranks and frames the member's present one; a press on a row reaches ClickClass through the clan
 * window, and the rank is stored in ChangeClass. ClickConfirm then either asks first or calls
 * Change at once, and Change hands the member and the rank to MemberListCon and closes the dialog.
 */
#include "ui/clans/Control_ClassChange.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/ClanRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/texts/CountTexts.h"
#include "game/texts/GameNames.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/enums/ClanActions.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "ui/clans/MemberListCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/SelectionFrames.h"
#include "ui/framework/UIManager.h"

using Rank = MunpaMemberClass;

COMPONENT(ListItem_Munpa_ClassChange, ListItem, FIELDS(Text_Name, Text_Cnt), ACTIONS(ClickListItem))
COMPONENT(Control_ClassChange, UICon, FIELDS(ListItem_Munpa_ClassChange, Image_Selected, Button_Confirm, Text_Member),
          ACTIONS(ClickConfirm, Close))

void ListItem_Munpa_ClassChange::ClickListItem() {
    UICon_Munpa::Window().MemberListCon->Control_ClassChange->ClickClass(*this);
}

void Control_ClassChange::Open(uint32_t unique) {
    const auto member = Game().dicMunpaMemberData.Get(unique);
    if (!member || !UICon_Munpa::Window().Leads()) return Close();
    UICon::Open();
    ui32TempUnique = unique;
    ShowPart(Image_Selected, false);
    UIManager::instance->Select_ListItem(nullptr);
    // ChangeClass may still hold the rank chosen for an earlier member, so the button stays off
    // until ClickClass has stored a new one.
    SetUsable(Button_Confirm, false);
    SetWhyDead(Button_Confirm, Words("Control_ClassChange.ChooseFirst"));
    // Must come before the loop below, since ShowRanks is what gives the rows their Class.
    ShowRanks();
    Text_Member->SetText(PlayerText(member->name));
    for (const Ref<::ListItem_Munpa_ClassChange>& row : ListItem_Munpa_ClassChange)
        if (ToInt(row->Class) == member->mClass) PutIntoRow(*Image_Selected, row->Object()); // his present rank
}

// --- The ranks

void Control_ClassChange::CountRanks() {
    const _TextData_MunpaLevelInfo& level = TextDataHolder::GetTextData_MunpaLevelInfo().At(Game().munpa_Level);
    viceMaxCnt = level.iMunpaLv_ViceMasterCnt;
    elderMaxCnt = level.iMunpaLv_ElderCnt;
    viceCnt = elderCnt = 0;
    for (const auto& [unique, member] : Game().dicMunpaMemberData) {
        // The comparison adds 1 or 0. The member whose rank is to change is counted too, under his
        // present one.
        viceCnt += member->mClass == ToInt(Rank::ViceMaster);
        elderCnt += member->mClass == ToInt(Rank::Elder);
    }
}
std::optional<Control_ClassChange::Places> Control_ClassChange::PlacesOf(Rank rank) const {
    if (rank == Rank::ViceMaster) return Places{viceCnt, viceMaxCnt};
    if (rank == Rank::Elder) return Places{elderCnt, elderMaxCnt};
    return {};
}
void Control_ClassChange::ShowRanks() {
    CountRanks();
    for (int i = 0; i < ListItem_Munpa_ClassChange.Count(); ++i) {
        ::ListItem_Munpa_ClassChange& row = *ListItem_Munpa_ClassChange[i];
        // Rows and ClanRanks are matched by position, so there can't be more rows than ranks: at
        // would throw.
        row.Class = ClanRanks.at(static_cast<size_t>(i));
        row.Text_Name->SetText(GameNames::GetMunpaClassStr(ToInt(row.Class)));
        const auto places = PlacesOf(row.Class);
        row.Text_Cnt->SetText(places ? PlacesText(places->Taken, places->Most, OutOf::Tight) : "");
    }
    ShowPart(ListItem_Munpa_ClassChange[0], IsClanMaster()); // only the master can hand the clan over
}

void Control_ClassChange::ClickClass(const ::ListItem_Munpa_ClassChange& listItem) {
    // The frame moves even to a full rank, but ChangeClass then keeps its former value, and the
    // unusable button keeps that from being confirmed. With 2 of 2 elders the rank is full, with 1
    // of 2 it can be chosen. Ranks for which PlacesOf is empty are never full.
    PutIntoRow(*Image_Selected, listItem.Object());
    const auto places = PlacesOf(listItem.Class);
    const bool isFull = places && places->AreFull();
    SetUsable(Button_Confirm, !isFull);
    SetWhyDead(Button_Confirm, Words("UI.Munpa.MemberLimit"));
    if (isFull) return ToastWords("UI.Munpa.MemberLimit");
    ChangeClass = listItem.Class;
}

void Control_ClassChange::ClickConfirm() {
    if (ChangeClass == Rank::ViceMaster)
        Ask("UI.BANPA.DELEGATE.DEPUTY.READER", "UI.BANPA.DELEGATE.DEPUTY.READER.CONFIRM", "<USER_NAME>");
    else if (ChangeClass == Rank::Master)
        Ask("UI.BANPA.DELEGATE.READER", "UI.BANPA.DELEGATE.READER.CONFIRM",
            " < USER_NAME>"); // with blanks, as in the text
    else
        Change();
}
void Control_ClassChange::Ask(const char* title, const char* question, const char* place) {
    // Looked up again because the member may have left the clan since the dialog opened; then
    // nothing is asked or changed.
    const auto member = Game().dicMunpaMemberData.Get(ui32TempUnique);
    if (!member) return;
    UIManager::instance->ConfirmWin_Type1(
        enum_BtnType::TwoBtn, {this, OnYes([this] { Change(); })},
        {.Content = GameMain::GetTranslationFile(question, place, PlayerText(member->name)), .Title = Words(title)});
}
void Control_ClassChange::Change() {
    UICon_Munpa::Window().MemberListCon->ClassChange(ui32TempUnique, ChangeClass);
    Close();
}
