// Allies, enemies and proposals of alliances. The game's state keeps them; leaders of the clan change them.
#include "ui/clans/MunpaInfoCon.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/ClanRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/Limits.h"
#include "protocol/enums/ClanActions.h"
#include "requests/NetworkMain.h"
#include "ui/clans/ListItem_Munpa_Alliance.h"
#include "ui/clans/MunpaFoundationCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/social/PlayerLists.h"

COMPONENT(ListItem_Munpa_Alliance, ListItem,
          FIELDS(_obj_Badge_Parent_Alliance_ListItem, Image_Munpa_MarkBg, Image_Munpa_Mark, Text_Munpa_Name,
                 Text_Munpa_MasterName, Button_Munpa, Button_Munpa_Cancel, Text_Acceptance, Text_CancelText),
          ACTIONS(ClickAlliance))

namespace {

using Clans = Dictionary<uint32_t, std::shared_ptr<MunpaData_Simple>>;

// The dictionaries are keyed by the clan's unique, but the player types a name, so this goes
// through the entries for an exact match. The result points to the record that the dictionary
// holds, and is null if no clan has that name.
const MunpaData_Simple* Named(const Clans& clans, const std::string& name) {
    for (const auto& [unique, clan] : clans)
        if (clan->name == name) return clan.get();
    return nullptr;
}
// What a tab lists, the keys of its texts (its title, the button that adds another clan, and the button that ends the
// relation), the request that this last button sends, and how many clans there can be.
struct Relation {
    // A pointer to a member: it tells which dictionary of the state to read, and ClansOf applies
    // it to Game(). So the table itself holds no clans.
    Clans ClanState::*Listed;
    const char *Title, *Another, *End;
    int EndedBy, Most;
};
// The table is built once, at the first call. Each tab needs its entry, because at() throws for a
// missing one.
const Relation& RelationOf(MunpaInfoCon::RelationTab tab) {
    static const std::map<MunpaInfoCon::RelationTab, Relation> relations{
        {MunpaInfoCon::Enemies,
         {.Listed = &ClanState::dicEnemyMunpaData,
          .Title = "UI.Bangpa.Enemy.Group",
          .Another = "UI.Bangpa.Enemy.Regist",
          .End = "UI.INVEN.ItemUnequip",
          .EndedBy = AllianceRequest::MakePeace,
          .Most = Limits::Enemies}},
        {MunpaInfoCon::Allies,
         {.Listed = &ClanState::dicAllianceMunpaData,
          .Title = "UI.Bangpa.Alliance.Group",
          .Another = "UI.Bangpa.Application.Alliance",
          .End = "UI.Bangpa.Broken",
          .EndedBy = AllianceRequest::EndAlliance,
          .Most = Limits::Allies}},
        {MunpaInfoCon::Proposals,
         {.Listed = &ClanState::dicRequestMunpaData,
          .Title = "UI.Bangpa.Application_Regist.List",
          .Another = "UI.Bangpa.Enemy.Regist",
          .End = "UI.ConFirm.Cancel",
          .EndedBy = AllianceRequest::TurnDown,
          .Most = decltype(SP_Munpa_AllianceInfo::MunpaList_Request)::Count()}},
    };
    return relations.at(tab);
}
const Clans& ClansOf(MunpaInfoCon::RelationTab tab) {
    return Game().*RelationOf(tab).Listed;
}
} // namespace

void MunpaInfoCon::ClickAllianceTab(RelationTab tab) {
    // The tab has to change before the list is set, since SetListItem picks its clans by
    // i32CurAllianceTab.
    i32CurAllianceTab = tab;
    _InfinitScroll->ScrollListSet(ClansOf(tab).Count());
    ShowRelations();
}
void MunpaInfoCon::UpdateAllianceTab() {
    _InfinitScroll->ChangeDataCnt(ClansOf(i32CurAllianceTab).Count());
    ShowRelations();
}
void MunpaInfoCon::ShowRelations() {
    const RelationTab tab = i32CurAllianceTab;
    const Relation& relation = RelationOf(tab);
    const bool leads = UICon_Munpa::May(ClanRight::ChooseFriends);
    PaintTabs(Text_AllianceTab, Obj_AllianceTabSelected, tab);
    const Clans& clans = ClansOf(tab);
    Text_Info_AllianceCnt->SetText(Words(relation.Title) + " (" + PlacesText(clans.Count(), relation.Most) + ")");
    Text_Info_Alliance->SetText(Words(relation.Another));
    // There is nothing to add among the proposals: the clan's own are made on the Allies tab.
    // ClickAlliance turns this tab away too.
    ShowPart(Button_Alliance, tab != Proposals);
    const char* look = tab == Allies ? ButtonPicture::Golden : ButtonPicture::Red;
    SetUsable(Button_Alliance, leads, look);
    ShowPart(_Obj_Munpa_Aliiance_None, clans.Empty());
}

// --- Rows

void MunpaInfoCon::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const Ref<ListItem_Munpa_Alliance> row = listItem.As<ListItem_Munpa_Alliance>();
    const auto clans = ClansOf(i32CurAllianceTab).Values();
    // A place past the end of the present clans leaves the row as it is. This has to be caught
    // before clans[listArr] is read.
    if (!row || !clans.Has(listArr)) return;
    const MunpaData_Simple& clan = *clans[listArr];
    row->Object().SetActive(true);
    // The row's buttons name the clan by its unique and not by its place in the list, which can
    // shift when clans come or go.
    row->uUnique = clan.munpaUnique;
    PlayerLists::ShowClanMark(true, clan.markIDX, row->Image_Munpa_Mark, row->Image_Munpa_MarkBg);
    row->Text_Munpa_Name->SetText(ClanText(clan.name));
    row->Text_Munpa_MasterName->SetText(MasterText(clan.masterName));

    // The Proposals tab mixes those received with those that the own clan has sent. Only a
    // received one can be accepted; the others get no button for it, just the one that ends them.
    const bool canAccept = i32CurAllianceTab == Proposals && clan.IsReceived();
    const bool leads = UICon_Munpa::May(ClanRight::ChooseFriends);
    ShowPart(row->_obj_Badge_Parent_Alliance_ListItem, canAccept && leads);
    ShowPart(row->Button_Munpa, canAccept);
    SetUsable(row->Button_Munpa, leads);
    SetUsable(row->Button_Munpa_Cancel, leads);
    row->Text_Acceptance->SetText(Words("UI.ConFirm.Accept"));
    // On the Proposals tab this reads as a refusal or as a cancellation, but both send the same
    // request, TurnDown.
    row->Text_CancelText->SetText(Words(canAccept ? "UI.ConFirm.Refuse" : RelationOf(i32CurAllianceTab).End));
}
void ListItem_Munpa_Alliance::ClickAlliance(bool ok) {
    UICon_Munpa::Window().MunpaInfoCon->ClickAllianceListItemBtn(uUnique, ok);
}
void MunpaInfoCon::ClickAllianceListItemBtn(uint32_t unique, bool ok) {
    if (!UICon_Munpa::May(ClanRight::ChooseFriends)) return;
    // On the other tabs ok makes no difference: with Enemies open, either value sends MakePeace.
    const bool accepts = ok && i32CurAllianceTab == Proposals;
    // The unique tells which clan is meant, so the name stays empty. The two methods that add a
    // clan do the reverse: they send 0 and a name.
    Game().networkMain->MunpaAlliance(
        unique, accepts ? int{AllianceRequest::Accept} : RelationOf(i32CurAllianceTab).EndedBy, "");
}

// --- Adding another clan, by its name

void MunpaInfoCon::ClickAlliance() {
    if (!UICon_Munpa::May(ClanRight::ChooseFriends) || i32CurAllianceTab == Proposals) return;
    const bool isAlliance = i32CurAllianceTab == Allies;
    // isAlliance is copied, so the name goes to the relation that the window asked about, even if
    // the tab has changed before the player answers.
    const auto answer = [this, isAlliance](const std::string& name) {
        if (isAlliance)
            Alliance_ConfirmRecive(name);
        else
            Enemy_ConfirmRecive(name);
    };
    UIManager::instance->ConfirmWin_Input({this, answer},
                                          Words(isAlliance ? "UI.Bangpa.Alliance.Jon" : "UI.Bangpa.NotAlliance.Jon"),
                                          Words(isAlliance ? "UI.Bangpa.Alarm.MSG5" : "UI.Bangpa.Alarm.MSG4"));
}
// A name that the state already lists as an ally, an enemy or a proposal is turned down here,
// without a request. Other names of sufficient length go to the server, which has to find the clan
// by name.
void MunpaInfoCon::Alliance_ConfirmRecive(const std::string& name) {
    const GameMain& game = Game();
    if (MunpaFoundationCon::RefusesShortName(name)) return;
    if (Named(game.dicAllianceMunpaData, name)) return ToastWords("UI.Bangpa.ERROR.MSG8");
    if (Named(game.dicEnemyMunpaData, name)) return ToastWords("UI.Bangpa.ERROR.MSG7");
    // A received proposal gives MSG11, one of the type Sent gives MSG9, and one that is neither
    // gives MSG10.
    if (const MunpaData_Simple* proposal = Named(game.dicRequestMunpaData, name))
        return ToastWords(proposal->IsReceived()                      ? "UI.Bangpa.ERROR.MSG11"
                          : proposal->iType != AllianceProposal::Sent ? "UI.Bangpa.ERROR.MSG10"
                                                                      : "UI.Bangpa.ERROR.MSG9");
    game.networkMain->MunpaAlliance(0, AllianceRequest::Propose, name);
}
// Unlike Alliance_ConfirmRecive, this doesn't look at the proposals: the request goes out even if
// one is open with that clan.
void MunpaInfoCon::Enemy_ConfirmRecive(const std::string& name) {
    const GameMain& game = Game();
    if (MunpaFoundationCon::RefusesShortName(name)) return;
    if (Named(game.dicEnemyMunpaData, name)) return ToastWords("UI.Bangpa.ERROR.MSG7");
    if (Named(game.dicAllianceMunpaData, name)) return ToastWords("UI.Bangpa.ERROR.MSG8");
    game.networkMain->MunpaAlliance(0, AllianceRequest::DeclareEnemy, name);
}
