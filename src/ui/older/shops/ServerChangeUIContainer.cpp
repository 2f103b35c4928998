/*
 * Turns the server's packed list of destinations into entries by shop goods, and shows for the
 * chosen goods whether the character may move. SetServerList has to come first, because
 * SelectServerIndex finds only what it has stored. The choice fills the texts and sets whether the
 * next button can be used; that button opens the warning, and agreeing to it sends the index of
 * the goods to the server. The derived class changes nothing but the text keys.
 */
#include "ui/older/shops/ServerChangeUIContainer.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/Login.h"
#include "protocol/Shops.h"
#include "requests/MustWaitFor.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_ChangeServer.h"
#include "tables/TextData_Define.h"
#include "tables/shops/TextData_CashShop.h"
#include "ui/framework/ButtonLook.h"

COMPONENT(ServerChangeUIContainer, UICon,
          FIELDS(SelectServerText, SlotCountText, SlotPossibleText, MoneyConditionText, CautionText, ConditionTextList,
                 CautionUIContainer, NextButton, scroll),
          ACTIONS(NextButtonClick, CautionUIClose, CautionAgreeButtonClick, CloseButtonClick))
COMPONENT(Control_ServerChange, ServerChangeUIContainer, FIELDS(), ACTIONS())

ServerChangeUIContainer::Wording ServerChangeUIContainer::Says() const {
    return {.CharSlot = "SYSTEM.SERVER_CHANGE.CHAR_SLOT.EMPTY_COUNT",
            .CanMove = "SYSTEM.SERVER_CHANGE.OK_EXPLANIN",
            .CannotMove = "SYSTEM.SERVER_CHANGE.ERROR_EXPLANIN",
            .Met = "SYSTEM.SERVER_CHANGE.OK",
            .Unmet = "SYSTEM.SERVER_CHANGE.ERROR"};
}
ServerChangeUIContainer::Wording Control_ServerChange::Says() const {
    return {.CharSlot = "Control_ServerChange.SelectServerIndex.48.24",
            .CanMove = "Control_ServerChange.SelectServerIndex.64.37",
            .CannotMove = "Control_ServerChange.SelectServerIndex.69.37",
            .Met = "Control_ServerChange.SelectServerIndex.84.45",
            .Unmet = "Control_ServerChange.SelectServerIndex.78.45"};
}

void ServerChangeUIContainer::Open() {
    UICon::Open();
    // Hides a warning that was still open when the panel was last closed.
    CautionUIClose();
    scroll->SetVerticalPosition(1);
}
void ServerChangeUIContainer::CloseButtonClick() {
    Close();
}

// --- The servers

// The goods that move a character to that server; 0 if there are none.
static int MoveTo(int server) {
    // Searches from the goods to the server, as the table is kept by goods; the first goods that
    // list the server win.
    for (const auto& [index, goods] : TextDataHolder::GetTextData_CashShop().m_ServerMapping)
        if (goods->dicCashShop_Product.Contains(server)) return index;
    return 0;
}
void ServerChangeUIContainer::SetServerList(const SP_ServerMoveInfo& _Info) {
    ServerListDic.Clear();
    Condition = _Info.dwMoveFlag;
    for (int place = 0; place < _Info.dwServerInfo.Count(); ++place) {
        const uint32_t word = _Info.dwServerInfo[place];
        // A word with server 0 names no destination, so no goods are looked up and the entry is
        // dropped below.
        const int server = _Info.Server.In(word), goods = server != 0 ? MoveTo(server) : 0;
        // Bit n belongs to the server at place n: a flag of 5 marks places 0 and 2. The test for
        // 32 comes first because shifting a 32-bit number that far is undefined.
        const bool isMoneyAmiss = place < 32 && (_Info.dwServerMoveFlag >> place & 1) != 0;
        const auto* row = TextDataHolder::GetTextData_ChangeServer().GetTextdata(server);
        // A server without a row in the table doesn't count as closed and keeps its number of
        // places.
        const int places = row && row->iAvailable != 1 ? 0 : _Info.FreePlaces.In(word); // a closed server has none
        if (goods != 0) ServerListDic.Set(goods, {places, isMoneyAmiss});
    }
}

void ServerChangeUIContainer::Show(const Ref<Text>& label, bool isMet) const {
    label->SetText(Words(isMet ? Says().Met : Says().Unmet));
    label->SetColor(TextColours::OfState(isMet));
}
// The parameter is the index of the goods, not the number of a server. If the goods are unknown or
// weren't in the list, the panel keeps what it showed before.
void ServerChangeUIContainer::SelectServerIndex(int _ServerIndex) {
    const MoveServerInfo* server = ServerListDic.Find(_ServerIndex);
    const auto* goods = TextDataHolder::GetTextData_CashShop().m_dicTextData_CashShop.Get(_ServerIndex);
    if (!server || !goods) return;
    ServerIndex = _ServerIndex;
    // Keeps the name up to its first tab. Without a tab, find gives npos and substr returns the
    // whole name.
    SelectServerText->SetText(goods->strCashShop_Name.substr(0, goods->strCashShop_Name.find('\t')));
    const bool hasPlace = server->FreePlaces > 0;
    SlotCountText->SetText(Words(Says().CharSlot) + PiecesText(server->FreePlaces));
    SlotPossibleText->SetText(Words(hasPlace ? Says().CanMove : Says().CannotMove));
    SlotPossibleText->SetColor(TextColours::OfState(hasPlace));
    bool mayMove = hasPlace && !server->bMoney;
    for (int i = 0; i < ConditionTextList.Count(); ++i) {
        // A set bit is a reason to stay, so the condition is met when its bit is clear. A
        // Condition of 4 leaves only the third line unmet, and one unmet line is enough to block
        // the button.
        const bool isMet = (Condition >> i & 1) == 0;
        Show(ConditionTextList[i], isMet);
        mayMove &= isMet;
    }
    Show(MoneyConditionText, !server->bMoney);
    SetUsable(NextButton, mayMove);
}

// --- The warning

void ServerChangeUIContainer::NextButtonClick() {
    // The text in the table marks its line breaks with a bar.
    CautionText->SetText(ReplaceAll(TextDataHolder::GetTextData_Define().Value("ServerTransfer_notice"), "|", "\n"));
    ShowPart(CautionUIContainer, true);
}
void ServerChangeUIContainer::CautionUIClose() {
    ShowPart(CautionUIContainer, false);
}
void ServerChangeUIContainer::CautionAgreeButtonClick() {
    // Pressing again while an answer is still awaited sends nothing.
    if (!MustWaitFor(CP_Cash_Confirm::ProtocolId)) Game().networkMain->CashConfirm(ServerIndex);
}
