/*
 * Lists the clans that can help in a siege, shows the members of the selected one, and asks for
 * its support or takes the request back. The server's list arrives in Game().dic_AllianceInfo;
 * Receive_AllianceInfo fills the rows from it and chooses the first. Choose stores the clan in
 * curCastleUnique, sets the button and requests the members, who arrive in
 * Receive_AllianceInfo_Detail. The button and both orders later rely on that stored clan, so a
 * choice must come before them.
 */
#include "ui/castles/siege/Control_Alliance.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/CastleRecords.h"
#include "game/texts/ClanText.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Castles.h"
#include "protocol/enums/Hud.h"
#include "requests/CastleOrders.h"
#include "ui/castles/siege/SiegeRows.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/ClanMoney.h"

COMPONENT(Control_Alliance, Component,
          FIELDS(list_Alliance_Guilds, list_Alliance_Details, Image_Alliance, Text_Alliance, Text_AllianceState,
                 Confirm_SupportRequest, Confirm_SupportCancel, ViewPort, EmptyCon, Text_GuildName,
                 Text_GuildName_Cancel, Text_MunpaCost, Text_Munpa_ConsumeCost, rect_Content),
          ACTIONS(OnClickAlliance, OnClickSupportRequset, OnClickSupportCancel, OnClickCanCel))

void Control_Alliance::Request_AllianceInfo() {
    CastleOrders::ListAllies(Game().curCastleIndex);
}
void Control_Alliance::Receive_AllianceInfo() {
    Object().SetActive(true);
    // The new list may be shorter than the last one, so old rows must go first. Clans beyond the
    // last row aren't shown.
    for (const auto& row : list_Alliance_Guilds) row->Clear();
    int place = 0;
    for (const auto& [unique, clan] : Game().dic_AllianceInfo)
        if (list_Alliance_Guilds.Has(place)) list_Alliance_Guilds[place++]->Setting(*clan);
    if (place == 0) return StateUpdate(Alliance_RequestType::None);
    Choose(*list_Alliance_Guilds[0]);
}
void Control_Alliance::Choose(const ListItem_Alliance_Guild& chosen) {
    // Rows are compared by address, so the chosen one must be an element of this list, not a copy.
    for (const auto& row : list_Alliance_Guilds)
        TextColours::SetTextColor(row.Get() == &chosen ? enum_TextColor::Yellow : enum_TextColor::White,
                                  row->Text_GuildName);
    UIManager::instance->Select_ListItem(&chosen.Object());
    // Despite its name, this holds the number of the clan, not of a castle.
    Game().curCastleUnique = chosen.ui32_GuildUnique;
    // The row's number is cast unchecked. One that matches no case in StateUpdate would be stored
    // but leave the button as it was.
    StateUpdate(Alliance_RequestType{chosen.i32Aleady});
    Request_AllianceInfo_Detail(chosen.ui32_GuildUnique);
}

void Control_Alliance::StateUpdate(Alliance_RequestType type) {
    alliance_RequestType = type;
    const bool isEmpty = Game().dic_AllianceInfo.Empty();
    const auto show = [&](const char* label, const char* look = nullptr) {
        Text_Alliance->SetText(Words(label));
        SetUsable(Image_Alliance, type != Alliance_RequestType::None, look);
        // None has two reasons: with no clans there is nobody to ask, and with clans in the list
        // the selected one has refused.
        SetWhyDead(Image_Alliance, Words(isEmpty ? "UI.SIEGE.NO_HELPERS" : "UI.SIEGE.HAS_REFUSED"));
        ShowPart(ViewPort, !isEmpty);
        ShowPart(EmptyCon, isEmpty);
        ShowPart(Text_AllianceState, false);
    };
    switch (type) {
    case Alliance_RequestType::Alliance_Request: return show("UI.SIEGE.ALLIANCE.STATE.UI.1");
    case Alliance_RequestType::Alliance_Request_Cancel: return show("UI.SIEGE.ALLIANCE.STATE.UI.2", ButtonPicture::Red);
    case Alliance_RequestType::None: return show("UI.SIEGE.ALLIANCE.STATE.UI.3");
    }
}

// --- Members

void Control_Alliance::Request_AllianceInfo_Detail(uint32_t _ui32Unique) {
    // Cleared already at the request, so that the former clan's members don't stand under the new
    // one while the answer is on its way.
    for (const auto& row : list_Alliance_Details) row->Clear();
    CastleOrders::ListAlliedMembers(Game().curCastleIndex, _ui32Unique);
}
void Control_Alliance::Receive_AllianceInfo_Detail(std::span<const CastleAllianceMember> infos) {
    rect_Content->SetAnchoredPosition({0, 0});
    for (const auto& row : list_Alliance_Details) row->Clear();
    int place = 0;
    for (const CastleAllianceMember& member : infos) {
        // Every real member has a title, so an entry without one is empty.
        const bool isThere = member._ui32CharUnique != 0 && member._i32Myungho > 0;
        if (isThere && list_Alliance_Details.Has(place)) list_Alliance_Details[place]->Setting(member);
        // Empty entries count, too, so each member keeps his place: with the second of three
        // entries empty, rows 0 and 2 are filled and row 1 stays clear.
        ++place;
    }
}

// --- Support

void Control_Alliance::OnClickAlliance() {
    const auto clan = Game().dic_AllianceInfo.Get(Game().curCastleUnique);
    // The clan may be gone from the list since it was selected; then no question opens.
    if (!clan || alliance_RequestType == Alliance_RequestType::None) return;
    const bool asks = alliance_RequestType == Alliance_RequestType::Alliance_Request;
    ShowPart(Confirm_SupportRequest, asks);
    ShowPart(Confirm_SupportCancel, !asks);
    const auto question = [&](const char* key) {
        return ReplaceAll(Words(key), "<BANPA_NAME>", ClanText(clan->_stGuildName));
    };
    // Taking a request back shows no price, so the texts about money are left out.
    if (!asks) return Text_GuildName_Cancel->SetText(question("UI.SIEGE.ALLIANCE.CANCEL"));
    Text_GuildName->SetText(question("UI.SIEGE.ALLIANCE.TRY"));
    ShowHeldByClan(Text_MunpaCost, enum_CostType::Coin);
    Text_Munpa_ConsumeCost->SetText(Words("UI.SIEGE.ALLIANCE.COST"));
}
void Control_Alliance::OnClickSupportRequset() {
    // The clan comes from the selection, not from the question, so the selection must not change
    // while the question is open.
    CastleOrders::AskForSupport(Game().curCastleIndex, Game().curCastleUnique);
}
void Control_Alliance::OnClickSupportCancel() {
    CastleOrders::TakeSupportBack(Game().curCastleIndex, Game().curCastleUnique);
}
void Control_Alliance::OnClickCanCel() {
    ShowPart(Confirm_SupportCancel, false);
    ShowPart(Confirm_SupportRequest, false);
}
void Control_Alliance::Clear() {
    // The questions are closed as well, or they would still be open when the window is next shown.
    OnClickCanCel();
    Object().SetActive(false);
}
