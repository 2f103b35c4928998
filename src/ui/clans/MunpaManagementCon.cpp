/*
 * Runs the leaders' page: opening it asks the server for applicants and castles, and the answers
 * fill the tabs later. Applicants are kept in a dictionary by their unique number, from which the
 * scroll list draws its rows. A decision is only sent to the server; the applicant leaves the
 * dictionary when the result comes back. Renaming takes several steps, a check of the name, a
 * question about the price and then a confirmation or a cancellation, and changeName carries the
 * typed name through them.
 */
#include "ui/clans/MunpaManagementCon.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/GameScreen.h"
#include "game/Localization.h"
#include "game/state/ClanMatters.h"
#include "game/state/OwnClanData.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/ClanActions.h"
#include "requests/ClanOrders.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaLevelInfo.h"
#include "ui/clans/Control_MunpaMarkChange.h"
#include "ui/clans/ListItem_MunpaCastle.h"
#include "ui/clans/ListItem_MunpaJoinRequest.h"
#include "ui/clans/MunpaFoundationCon.h"
#include "ui/clans/StationCon.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/hud/dialogs/InputDialogs.h"
#include "ui/social/PlayerLists.h"

COMPONENT(ListItem_MunpaJoinRequest, ListItem,
          FIELDS(Img_UserJob, Text_UserLevel, Text_Member_Name, Text_Member_JoinMsg), ACTIONS(ClickConfirmOrCancel))
COMPONENT(MunpaManagementCon, UICon,
          FIELDS(StationCon, ManagementCon, CastleCon, Obj_ManageSubTab, Text_SubTab, Obj_SubTabSelected, _SubTab_Badge,
                 Text_MunpaName, Img_MunpaMark, Img_MunpaMarkBg, Obj_NameChangeBtn, Obj_MarkChangeBtn,
                 control_MunpaMark, NameChangeInput, Text_NamePrice, _InfinitScroll, Obj_NoneList, _List_MunpaCastle,
                 _SelectCastle, _Text_CastleName, _Text_CastleDay, _Text_MunpaT, _Text_Munpa, _Text_MunpaMasterT,
                 _Text_Master, _Text_TariffT, _Text_TariffDia, _Text_TariffGold, Text_NoTariffGold, _Text_Cumulative,
                 _Text_CumulativeDia, _Text_CumulativeGold, _Text_UseDia, _Text_UseGold, _Image_CastleMunpaMarkIn,
                 _Image_CastleMunpaMarkOut, Button_Tariff),
          ACTIONS(ClickSubTab, ClickChangeMark, ClickChangeName, ChangeName_ConfirmRecive, ClickCastleTariff,
                  ClickCastleDistribution))

void MunpaManagementCon::Open() {
    UICon::Open();
    // Closes dialogs left from an earlier visit. RenamingAnswered also calls Open, with the page
    // already showing.
    control_MunpaMark->Close();
    NameChangeInput->Close();
    Text_MunpaName->SetText(ClanText(MyMunpaData().name));
    MarkUpdate();
    const auto* level =
        TextDataHolder::GetTextData_MunpaLevelInfo().m_dicTextData_MunpaLevelInfo.Get(Game().munpa_Level);
    // One level opens both changes. If the table has no row for the clan's level, both buttons
    // stay hidden.
    const bool canChange = level && level->Opens(level->NameAndMark);
    ShowPart(Obj_NameChangeBtn, canChange);
    ShowPart(Obj_MarkChangeBtn, canChange);

    NetworkMain& network = *Game().networkMain;
    // These only send requests. Until the answers arrive, the tabs show what is known from before.
    network.GetMunpaRequestList();
    network.SendMunpaCastleInfo();
    network.SendMunpaWorldCastleInfo();

    // Hides the way to the tab; Decide tests the same right again before it sends anything.
    ShowPart(Obj_ManageSubTab, UICon_Munpa::May(ClanRight::AnswerApplicants));
    ClickSubTab(Stations);
    Text_SubTab[Castles]->SetText(Words("UI.MUNPA.CASTLE_MANAGEMENT_TAB"));
}
void MunpaManagementCon::ClickSubTab(SubTab tab) {
    PaintTabs(Text_SubTab, Obj_SubTabSelected, tab);
    ShowPart(StationCon, tab == Stations);
    ShowPart(ManagementCon, tab == Management);
    ShowPart(CastleCon, tab == Castles);
    // ShowRequests sets this notice as well. It is set here so that it's right even if no list of
    // applicants has come yet.
    if (tab == Management) ShowPart(Obj_NoneList, dicMunpaRequestData.Empty());
    if (tab != Castles) return;
    // The rows are filled before a castle is chosen, since choosing moves the selection into one
    // of them. SetListItemCastle may first show the details of the castle chosen earlier;
    // ClickCastle then goes back to the home castle.
    SetListItemCastle();
    ClickCastle(HomeCastle);
}
void MunpaManagementCon::BadgeUpdate(int type, bool on) {
    // A type without a badge is ignored.
    if (_SubTab_Badge.Has(type)) ShowPart(_SubTab_Badge[type], on);
}

// --- Who wants to join

void MunpaManagementCon::CallMunpaRequestList() {
    Game().networkMain->GetMunpaRequestList();
}
void MunpaManagementCon::SetMunpaRequestListData(std::span<const MunpaRequestList> _List) {
    // The answer replaces the whole list. A slot with the number 0 holds nobody, and a player who
    // is listed twice keeps his first entry: slots 7, 0, 7, 9 leave two applicants, 7 and 9.
    dicMunpaRequestData.Clear();
    for (const MunpaRequestList& slot : _List)
        if (slot.uCUnique != 0 && !dicMunpaRequestData.Contains(slot.uCUnique))
            dicMunpaRequestData.Add(slot.uCUnique, {slot.uCUnique, slot.lv, slot.job, slot.sex, slot.name, slot.msg});
    ShowRequests();
}
// Must run after entries are added or removed, because the scroll list asks for rows by position
// and needs the new count.
void MunpaManagementCon::ShowRequests() {
    _InfinitScroll->ChangeDataCnt(dicMunpaRequestData.Count());
    ShowPart(Obj_NoneList, dicMunpaRequestData.Empty());
}
void MunpaManagementCon::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const Ref<ListItem_MunpaJoinRequest> row = listItem.As<ListItem_MunpaJoinRequest>();
    const auto requests = dicMunpaRequestData.Values();
    if (!row || !requests.Has(listArr)) return;
    const MunpaRequestData& request = requests[listArr];
    // The row keeps the player's number and not his position, so a press still means the same
    // player after others have left the list.
    row->uUnique = request.uCUnique;
    row->Text_Member_Name->SetText(PlayerText(request.name));
    row->Text_Member_JoinMsg->SetText(TypedText(Localization::Say(request.msg)));
    row->Text_UserLevel->SetText(LevelOfPlayerText(request.lv) + " " + PlayerLists::Sex(request.mSex));
    PlayerLists::ShowJob(row->Img_UserJob, static_cast<PCJob>(request.job));
}
void ListItem_MunpaJoinRequest::ClickConfirmOrCancel(Answer answer) {
    // Every answer other than LetIn turns the player down.
    UICon_Munpa::Window().MunpaManageCon->Decide(*this, answer == LetIn);
}
void MunpaManagementCon::Decide(const ListItem_MunpaJoinRequest& row, bool approves) {
    if (!UICon_Munpa::May(ClanRight::AnswerApplicants)) return;
    ClanOrders::AnswerApplicant(row.uUnique, approves);
}
void MunpaManagementCon::RequestResult(int iResult) {
    // The result says only what was decided. Whom it concerns is taken from the network object, so
    // MunpaTarget must still hold that player's number when the answer is handled.
    const uint32_t decided = Game().networkMain->MunpaTarget;
    const MunpaRequestData* request = dicMunpaRequestData.Find(decided);
    if (!request) return;
    // The message needs the applicant's name, so it has to come before Remove, after which the
    // pointer is no longer valid.
    if (iResult == ClanAction::Approve)
        GameScreen::Toast(ReplaceAll(Words("UI.Bangpa.Alarm.MSG7"), "<USER_NAME>", PlayerText(request->name)), true);
    dicMunpaRequestData.Remove(decided);
    // The notice goes out only with the last applicant: with two waiting, the first decision
    // leaves it on.
    if (dicMunpaRequestData.Empty()) ClanMatters::Update_Munpa(ClanMatter::JoinRequest, false);
    ShowRequests();
}
void MunpaManagementCon::RenameApplicant(uint32_t unique, const std::string& name) {
    MunpaRequestData* request = dicMunpaRequestData.Find(unique);
    if (!request) return;
    request->name = name;
    // The number of rows is the same, so redrawing them is enough.
    _InfinitScroll->RefreshListItem(false);
}

// --- The clan's name and mark

void MunpaManagementCon::MarkUpdate() {
    PlayerLists::ShowClanMark(true, MyMunpaData().markIDX, Img_MunpaMark, Img_MunpaMarkBg);
}
void MunpaManagementCon::ClickChangeMark() {
    control_MunpaMark->Open();
}
void MunpaManagementCon::ClickChangeName() {
    NameChangeInput->Open();
    // Removes what was typed at an earlier try.
    NameChangeInput->InputField_Input->SetText("");
    WriteText(Text_NamePrice,
              GameMain::GetTranslationFile("UI.MUNPA.NAME_PRICE", "<COST>",
                                           PriceLook::CostText(CP_MUNPA_NAME_CHANGE::Price, enum_CostType::Coin)));
}
void MunpaManagementCon::ChangeName_ConfirmRecive() {
    const std::string& input = NameChangeInput->InputField_Input->GetText();
    // A refused name leaves the dialog open, so the player can correct it.
    if (MunpaFoundationCon::RefusesShortName(input)) return;
    // Kept as a copy, because the later steps must use the name that was checked, whatever the
    // field holds by then.
    changeName = input;
    Game().networkMain->SendMunpaNameChange(changeName, ClanRenaming::Check);
}
void MunpaManagementCon::RenamingAnswered(int step) {
    if (step == ClanRenaming::Check) return ChangeNameResult(); // no other clan has this name
    // Any step other than the check and the confirmation, such as a cancellation, just closes the
    // dialog.
    if (step != ClanRenaming::Confirm) return NameChangeInput->Close();
    ToastWords("NetworkProcess.ReceiveMunpaNameChange.820.64", true);
    NameChangeInput->Close();
    // Open writes the clan's name and mark anew; it also takes the player back to the stations
    // tab.
    Open();
}
void MunpaManagementCon::ChangeNameResult() {
    // The price is the same constant that ClickChangeName shows beside the field, so both places
    // agree.
    AskForClanMoney(Words("MunpaManagementCon.ChangeNameResult.305.44"), CP_MUNPA_NAME_CHANGE::Price,
                    enum_CostType::Coin,
                    Words("MunpaManagementCon.ChangeNameResult.305.264") + ClanText(changeName) +
                        Words("MunpaManagementCon.ChangeNameResult.305.281"),
                    {this, &MunpaManagementCon::OnClickConfirm});
}
void MunpaManagementCon::OnClickConfirm(bool bConfirm) {
    // A refusal is sent too, so that the server learns that the renaming it has checked won't go
    // on.
    Game().networkMain->SendMunpaNameChange(changeName, bConfirm ? ClanRenaming::Confirm : ClanRenaming::Cancel);
}
