/*
 * Shows four lists about mercenaries in one scrolling list. A press on a tab only sends a request;
 * the page changes when SetMercenaryDataList is called with the number of a list, which repaints
 * the tabs, titles, count and button and gives the scroll its number of rows. The rows are filled
 * through SetListItem, which reads the lists in Told() again and picks one by _iSubTabType, so
 * that field has to match the list that was counted. A row remembers the number of its user, and
 * its two buttons send the leader's decision for that number.
 */
#include "ui/castles/armies/MercenaryCon.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/Castles.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "ui/castles/CastleViews.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/social/PlayerLists.h"

using namespace CastleViews;
using Menu = enum_MercenaryMenu;

COMPONENT(ListItem_MercenaryAccept, ListItem, FIELDS(OwnGround, _Category, _Text_Category, _ButtonCon),
          ACTIONS(ClickOk, ClickCancel))
COMPONENT(MercenaryCon, UICon,
          FIELDS(_SubTab, _SubTab_Selected, _Text_SubTab, _Text_Category, _Text_MercenaryCount, _Text_MercenaryMessage,
                 _Button_MercenaryAllOK, _Text_BtnAllOK, _Scroll, _Text_NoneList),
          ACTIONS(ClickSubTab, ClickAccessionAllOK, Close))

// As many as fit into the server's answers.
static constexpr int MostMembers = decltype(SP_WORLD_TAVRIN_ARMY_LIST_ACCECT_CLICK::stWorldArmyList)::Count(),
                     MostApplicants = decltype(SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS::stWorldArmyList)::Count();

// Sets the texts that are the same for all four lists. The text of the button is only a first
// value, since SetMercenaryDataList chooses it again by whether there are rows.
void MercenaryCon::Created() {
    for (int i = 0; i < _Text_SubTab.Count(); ++i)
        _Text_SubTab[i]->SetText(Words("UI.MERCENARY.SUB_TAB_" + std::to_string(i)));
    _Text_BtnAllOK->SetText(Words("UI.MERCENARY.ALL_OK_BTN"));
}
void MercenaryCon::Open() {
    UICon::Open();
    _Scroll->ResetLine();
    // Only asks for the first tab's list. Titles and tab marks stay as they were until
    // SetMercenaryDataList is called.
    ClickSubTab(0);
}

// The place of a tab is used directly as a value of enum_MercenaryMenu, so the tabs have to stand
// in the order of that enum. A number outside the four cases sends nothing.
void MercenaryCon::ClickSubTab(int iSubTab) {
    NetworkMain& network = *Game().networkMain;
    switch (Menu{iSubTab}) {
    case Menu::UserList: return network.SendWorldCastleUserList();
    case Menu::UserRecord: return network.SendWorldCastleUserHistory();
    case Menu::UserRank: return network.SendWorldCastleUserRank();
    // Applicants are asked for with the same call that carries the leader's decisions. TellAll
    // concerns no single user, hence the 0.
    case Menu::MasterList: return network.SendWorldCastleMasterProcess(ArmyDecision::TellAll, 0);
    }
}
void MercenaryCon::ClickAccessionAllOK() {
    Game().networkMain->SendWorldCastleMasterProcess(ArmyDecision::AcceptAll, 0);
}

namespace {
// The number of rows in one of the lists, and the texts around them.
struct ArmyList {
    int Count = 0;
    const char* Titles = nullptr; // the common part of the text keys for the columns' titles
    // Decides only about the title; the rows show or hide their own parts.
    bool HasLastColumn = false;
    // Message is set for every list, None becomes visible only when Count is 0.
    const char *Message = nullptr, *None = nullptr;
    const char* CountKey = nullptr; // of the text with the count; null: there is none
    // Read only when CountKey is set, so the lists without a count leave it at 0.
    int Most = 0;
};
// Counts the rows at the moment of the call. The result is not kept, so it has to be asked for
// again after the lists in Told() have changed.
ArmyList ListOf(Menu menu) {
    const CastleState& told = Told();
    switch (menu) {
    case Menu::UserRecord:
        return {.Count = told._List_MercenaryRecord.Count(),
                .Titles = "USER_RECORD",
                .HasLastColumn = true,
                .Message = "UI.MERCENARY.RECORD_MESSAGE",
                .None = "UI.MERCENARY.NONE_RECORD"};
    case Menu::UserRank:
        return {.Count = told.bestMercenaries.Count(),
                .Titles = "USER_RANK",
                .HasLastColumn = true,
                .Message = "UI.MERCENARY.RANK_MESSAGE",
                .None = "UI.MERCENARY.NONE_RECORD"};
    case Menu::MasterList: // the last column holds the buttons for accepting and refusing
        return {.Count = told._List_ArmyAccessData.Count(),
                .Titles = "MASTER_LIST",
                .HasLastColumn = LeadsArmy(),
                .Message = "UI.MERCENARY.MASTER_LIST_MESSAGE",
                .None = "UI.MERCENARY.ACCESS_NONE_LIST",
                .CountKey = "UI.MERCENARY.MASTER_LIST_COUNT",
                .Most = MostApplicants};
    case Menu::UserList: break;
    }
    // Also the answer for a value outside the enum, so Titles, Message and None are never null for
    // the caller.
    return {.Count = told._List_ArmyTeamData.Count(),
            .Titles = "USER_LIST",
            .HasLastColumn = false,
            .Message = "UI.MERCENARY.LIST_MESSAGE",
            .None = "UI.MERCENARY.NONE_LIST",
            .CountKey = "UI.MERCENARY.LIST_COUNT",
            .Most = MostMembers};
}
} // namespace

void MercenaryCon::SetMercenaryDataList(int type) {
    const Menu menu{type};
    const ArmyList list = ListOf(menu);
    // Has to be compared before the next line overwrites the old type.
    const bool isOther = type != _iSubTabType;
    // SetListItem chooses its list by this field, so it is set before the scroll gets a new count.
    _iSubTabType = type;
    PaintTabs(_Text_SubTab, _SubTab_Selected, type);
    // For the ranking, the title at place 2 has the key UI.MERCENARY.USER_RANK.CATEGORY_2.
    for (int i = 0; i < _Text_Category.Count(); ++i)
        _Text_Category[i]->SetText(Words(fmt::format("UI.MERCENARY.{}.CATEGORY_{}", list.Titles, i)));
    // Hides the whole column, so that the titles of the others stand above their columns.
    if (!_Text_Category.Empty()) ShowWithBox(_Text_Category.Last(), list.HasLastColumn);
    // Another list is set anew, while fresh data for the list already shown, such as after a
    // decision about an applicant, only changes the number of rows.
    if (isOther)
        _Scroll->ScrollListSet(list.Count);
    else
        _Scroll->ChangeDataCnt(list.Count);
    _Text_MercenaryMessage->SetText(Words(list.Message));
    _Text_NoneList->SetText(Words(list.None));
    ShowPart(_Text_NoneList, list.Count == 0);

    ShowPart(_Text_MercenaryCount, list.CountKey != nullptr);
    if (list.CountKey) ShowCount(list.CountKey, list.Count, list.Most);
    ShowPart(_Button_MercenaryAllOK, menu == Menu::MasterList && LeadsArmy());
    const bool hasRows = list.Count > 0;
    // An empty list of applicants leaves the button visible to the leader, but unusable and with a
    // different text.
    SetUsable(_Button_MercenaryAllOK, hasRows);
    _Text_BtnAllOK->SetText(Words(hasRows ? "UI.MERCENARY.ALL_OK_BTN" : "UI.MERCENARY.ALL_OK_BTN_ERROR"));
}
void MercenaryCon::ShowCount(const char* key, int count, int most) {
    _Text_MercenaryCount->SetText(
        GameMain::GetTranslationFile(key, {"%d", "%MAX"}, {PeopleText(count), PeopleText(most)}));
}

// The lists are read anew here, so one may be shorter than when the scroll was counted. A row
// whose index no longer exists is hidden and keeps its old contents.
void MercenaryCon::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_MercenaryAccept>();
    if (!row) return;
    row->ListArr = listArr;
    const CastleState& told = Told();
    const Menu list{_iSubTabType};
    if (list == Menu::UserRecord || list == Menu::UserRank) {
        const auto& records = list == Menu::UserRank ? told.bestMercenaries : told._List_MercenaryRecord;
        ShowPart(row, records.Has(listArr));
        if (records.Has(listArr)) row->SetListItem(*records[listArr], list);
    } else {
        // Also decides whether the row may offer its buttons; members never get them.
        const bool areApplicants = list == Menu::MasterList;
        const auto& players = areApplicants ? told._List_ArmyAccessData : told._List_ArmyTeamData;
        ShowPart(row, players.Has(listArr));
        if (players.Has(listArr)) row->SetListItem(*players[listArr], areApplicants);
    }
}

// --- A row

void ListItem_MercenaryAccept::Show(const List<std::string>& columns) {
    // Columns without a text are hidden. A player brings four texts and a record five, so a row
    // with five columns hides its last one for a player and shows it again when it is reused for a
    // record.
    for (int i = 0; i < _Category.Count(); ++i) ShowPart(_Category[i], columns.Has(i));
    for (int i = 0; i < _Text_Category.Count(); ++i) _Text_Category[i]->SetText(columns.Has(i) ? columns[i] : "");
}
void ListItem_MercenaryAccept::SetListItem(const MercenaryUserData& data, bool bBtn) {
    // ClickOk and ClickCancel send this number, so it has to change together with the texts when a
    // row is reused.
    _iUser_Unique = data.iUser_Unique;
    Show({Game().GetJobString(data.iUser_Job), CombatPowerText(data.iUser_Power), PlayerText(data.strUser_Name),
          ClanText(data.strUser_MunpaName)});
    PlayerLists::MarkOwn(OwnGround, {.Name = data.strUser_Name});
    ShowPart(_ButtonCon, bBtn && LeadsArmy());
}
void ListItem_MercenaryAccept::SetListItem(const MercenaryRecord& data, enum_MercenaryMenu list) {
    const bool isRanking = list == Menu::UserRank;
    const std::string name = PlayerText(data.strUser_Name);
    const std::string day = DateInList(data.ui16Year, data.ui16Month, data.ui16Day);
    // The first text stays empty because the place is put there below. Show writes every column,
    // so it has to run before ShowPlace, or it would wipe the place out.
    Show({"", isRanking ? name : day, isRanking ? ClanText(data.strUserMunpa_Name) : name,
          fmt::format("{}({})", ScoreText(data.iPK_Kill), PercentText(data.iPoint)),
          MoneyText(data.iReward, enum_CostType::Gold)});
    PlayerLists::ShowPlace(_Text_Category[0], data.iRank);
    PlayerLists::MarkOwn(OwnGround, {.Name = isRanking ? data.strUser_Name : ""}); // all records are his own
    ShowPart(_ButtonCon, false);
}
// Only sends the decision. The row stays as it is until the list is filled again.
void ListItem_MercenaryAccept::ClickOk() {
    Game().networkMain->SendWorldCastleMasterProcess(ArmyDecision::Accept, _iUser_Unique);
}
void ListItem_MercenaryAccept::ClickCancel() {
    Game().networkMain->SendWorldCastleMasterProcess(ArmyDecision::Refuse, _iUser_Unique);
}
