/*
 * Runs the older book of fights: a list of records, the details of the chosen one, revenge for a
 * death, and the messages that are said after a fight. The server's answer enters through
 * SetKillingBookData, which replaces the records and has the list drawn again if the window is
 * open. Rows, details and revenge all find their record through iClickedID, so a choice has to go
 * through Choose, which sets it and repaints both sides. The window for the messages reads its
 * starting values from the book and sends changes to the server without writing them back.
 */
#include "ui/social/KillingBookUIContainer.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/AppliedStates.h"
#include "map/UICon_Minimap.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/PlayerText.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/SimpleAlarmManager.h"
#include "ui/framework/Words.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_KillingBook, ListItem,
          FIELDS(Image_Selected, Text_Time, Text_Result, Text_Name, Text_Munpa, Image_ResultIcon, Image_Job),
          ACTIONS(ClickItem))
COMPONENT(SetKillingMsgCon, Component, FIELDS(InputBg, Image_InActive, Button_OnOff, Text_OnOff),
          ACTIONS(Close, ClickOnOff, ClickConfirm))
COMPONENT(KillingBookUIContainer, Component,
          FIELDS(TitleContainer, Main_Tab, KillingInfoCon_Tab, KillingInfoContainer, KillingBookContainer,
                 KillingInfoCon, KillingRankContainer, SetKillingMsgCon, ListItem_KillingBook_, Text_Name, Text_Munpa,
                 Text_Damage, Text_KP, Text_AttackerMsg, Text_DeathInfoT, Text_LossExp, ItemIcon, Text_Revenge,
                 Button_Type1_Revenge),
          ACTIONS(Open, Close, ClickMainTab, OpenInfo, InfoTab, CloseInfo, ClickSetMsg, ClickRevenge))

static void ShowOnly(const List<Ref<SceneObject>>& parts, int shown) {
    // An index outside the list hides all parts.
    for (int i = 0; i < parts.Count(); ++i) ShowPart(parts[i], i == shown);
}

// --- A row

void ListItem_KillingBook::SetListItem(int key, const KillingBookRecord& data, bool isChosen) {
    // The row keeps the record's key and not its place in the list, as ClickItem hands this to
    // Choose.
    iKillingBookID = key;
    ShowPart(Image_Selected, isChosen);
    Text_Time->SetText(FormatText("{0:yyyy-M-d HH:mm}", GameMain::GetDateTime_ByLocal(data.m_dwPKTime)));
    Text_Result->SetText(Words(data.IsDeath() ? "UI.KILLINGBOOK.DEATH" : "UI.KILLINGBOOK.KILL"));
    Image_ResultIcon->SetSpriteName(data.IsDeath() ? "Icon_Dead" : "Icon_Kill");
    Text_Name->SetText(PlayerText(data.m_wszName));
    Image_Job->SetSprite(UIManager::instance->GetJobIcon(static_cast<PCJob>(data.Job()), 2));
    Text_Munpa->SetText(data.HasClan() ? PlayerText(data.m_wszMName) : "-");
}
void ListItem_KillingBook::ClickItem() {
    if (const auto book = Object().GetComponentInParent<KillingBookUIContainer>()) book->Choose(iKillingBookID);
}

// --- Opening and tabs

void KillingBookUIContainer::Open() {
    // The list comes last, after the panels left over from the last use are hidden.
    // ClickMainTab(0) also asks for new records if they are needed.
    Object().SetActive(true);
    LendTopBar(TitleContainer);
    const Ref<PlayUIManager>& root = Game().PlayUIManager_;
    if (root && root->BadgeManager_) root->BadgeManager_->KillingBookOpen();
    CloseInfo();
    ShowPart(SetKillingMsgCon, false);
    ClickMainTab(0);
}
void KillingBookUIContainer::Close() {
    LendTopBar(nullptr);
    Object().SetActive(false);
}
void KillingBookUIContainer::CallUIAllOff() {
    Object().SetActive(false);
}

void KillingBookUIContainer::ClickMainTab(int tab) {
    ShowOnly(Main_Tab, tab);
    ShowPart(KillingBookContainer, tab == 0);
    ShowPart(KillingRankContainer, tab != 0);
    if (tab != 0) return;
    // The flag stays set until SetKillingBookData clears it, so going back to this tab before the
    // answer asks again. Meanwhile ShowList shows the records held so far.
    if (bUpdateKillingInfo) Game().networkMain->GetKillingBookList(0);
    ShowList();
}
void KillingBookUIContainer::OpenInfo() {
    ShowPart(KillingInfoCon, true);
    InfoTab(0);
}
void KillingBookUIContainer::InfoTab(int tab) {
    ShowOnly(KillingInfoCon_Tab, tab);
    ShowOnly(KillingInfoContainer, tab);
}
void KillingBookUIContainer::CloseInfo() {
    ShowPart(KillingInfoCon, false);
}

// --- The records, the newest first

void KillingBookUIContainer::SetMsg(uint32_t uMsgOnOff, const std::string& strWMsg, const std::string& strLMsg) {
    // Bit 0 switches the winner's message and bit 1 the loser's: 2 turns on only the loser's, 3
    // turns on both.
    bWinMsg = (uMsgOnOff & 1) != 0;
    bLoseMsg = (uMsgOnOff & 2) != 0;
    strWinMsg = strWMsg;
    strLoseMsg = strLMsg;
}

void KillingBookUIContainer::SetKillingBookData(const List<KillingBookRecord>& data, uint32_t uMsgOnOff,
                                                const std::string& strWMsg, const std::string& strLMsg) {
    bUpdateKillingInfo = false;
    SetMsg(uMsgOnOff, strWMsg, strLMsg);
    dic_KillingBookData.Clear();
    // Goes through the answer from its end, and each record keeps its index there as its key:
    // three records are entered as 2, 1, 0. Entries without a time are left out, so keys can have
    // gaps and must not be used as row numbers.
    for (int key = data.Count() - 1; key >= 0; --key)
        if (data[key].m_dwPKTime != 0) dic_KillingBookData.Set(key, data[key]);
    if (Object().ActiveSelf()) ShowList();
}

void KillingBookUIContainer::ShowList() {
    // Moves the choice to the first record each time, also when an answer arrives while another
    // one is chosen. With no records the choice is Nobody, and the details show dashes.
    Choose(dic_KillingBookData.Empty() ? Nobody : dic_KillingBookData.Keys().First());
}
void KillingBookUIContainer::Choose(int id) {
    // Must be set first, as the rows and SetKillingInfo both read it. All rows are painted again,
    // which also takes the mark off the one chosen before.
    iClickedID = id;
    const List<int> keys = dic_KillingBookData.Keys();
    ShowRows(ListItem_KillingBook_, keys.Count(), [&](int i, ListItem_KillingBook& row) {
        row.SetListItem(keys[i], dic_KillingBookData[keys[i]], keys[i] == iClickedID);
    });
    SetKillingInfo();
}

void KillingBookUIContainer::SetKillingInfo() {
    // Null if nothing is chosen, and each use below has to allow for that. The player's own
    // character may be missing too, and his name is then left empty.
    const KillingBookRecord* record = dic_KillingBookData.Find(iClickedID);
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const std::string ownName = own ? PlayerText(own->userName) : "";
    const bool isDeath = record && record->IsDeath();
    // The argument is worked out before the call, so callers must test the record themselves. The
    // test in here only turns the 0 that they pass into a dash.
    const auto number = [&](int64_t value) { return record ? FormatNumber(value, "#,##0") : std::string("-"); };
    std::string attacker = "-", clan = "-", dead = "-";
    // A record names only the opponent. In a death he is the attacker and the player is the dead
    // one; in a kill it is the other way round, and the clan shown is the player's present one.
    if (isDeath) {
        attacker = PlayerText(record->m_wszName);
        if (record->HasClan()) clan = PlayerText(record->m_wszMName);
        dead = ownName;
    } else if (record) {
        attacker = ownName;
        if (own && own->munpaInfo && own->munpaInfo->MunpaUnique != 0) clan = PlayerText(own->munpaInfo->MunpaName);
        dead = PlayerText(record->m_wszName);
    }
    Text_Name->SetText(attacker);
    Text_Munpa->SetText(clan);
    Text_DeathInfoT->SetText(Words("UI.KILLINGBOOK.DEAD_USER") + dead);
    Text_Damage->SetText(number(record ? record->m_dwDamage : 0));
    const int points = record ? record->iPKPoint : 0;
    Text_KP->SetText(number(points));
    Text_KP->SetColor(points > 0 ? Color{0, 1, 0, 1} : points < 0 ? Color{1, 0, 0, 1} : Color{1, 1, 1, 1});
    Text_AttackerMsg->SetText(record ? PlayerText(record->m_wszMSG) : "-");
    Text_LossExp->SetText(Words("UI.KILLINGBOOK.EXP_LOSS") + number(record ? record->m_dwLossExp : 0));

    // All icons are hidden first, since the record shown before may have had more items.
    for (const Ref<ItemIcon_New>& icon : ItemIcon) ShowPart(icon, false);
    int place = 0;
    for (const auto& [item, count] : record ? record->LossItem : List<std::pair<int, int>>()) {
        // The place moves on only after an item is shown, so unknown items leave no gap: if the
        // second of three is unknown, the first and third take places 0 and 1. Items beyond the
        // last icon are not shown.
        if (!ItemIcon.Has(place) || !TextDataHolder::GetTextData_ItemInfo().Find(item)) continue;
        ShowPart(ItemIcon[place], true);
        ItemIcon[place++]->SetItemIcon(item, false, count, true, enum_ItemIcon_Type::Basic);
    }

    // A kill or an empty choice counts as 0, which makes the button pale and deaf to touches.
    const int left = isDeath ? record->RevengesLeft() : 0;
    Button_Type1_Revenge->TakesTouches = left > 0;
    Button_Type1_Revenge->SetSpriteName(left > 0 ? "Button_02" : "Button_04");
    Text_Revenge->SetText(Words("UI.KILLINGBOOK.REVENGE") + (left > 0 ? fmt::format(" : {}", left) : ""));
}

// --- Revenge, which costs more each time

void KillingBookUIContainer::ClickRevenge() {
    // Comes before the look at the record, so the player hears that he can't warp even if the
    // chosen record allows no revenge.
    if (!UICon_Minimap::WarpAbleCheck(false)) return SimpleAlarmManager::Toast(Words("SYSTEM.ERROR.Warp.4"));
    const KillingBookRecord* record = dic_KillingBookData.Find(iClickedID);
    if (!record || !record->IsDeath() || record->RevengesLeft() < 1) return;
    // Only the time is captured, because the pointer leads into dic_KillingBookData, and a new
    // answer from the server may clear that while the dialog is open.
    const auto answer = [time = record->m_dwPKTime](bool confirm) {
        if (confirm) Game().networkMain->KillingRevenge(time);
    };
    // With 3 revenges left the price is 100, with 2 it is 200 and with 1 it is 300. The lower
    // limit keeps it at 100 if more than 3 are left, where the sum would give 0 or less.
    const int cost = std::max(400 - 100 * record->RevengesLeft(), 100);
    OlderDialog().SetConfirm_Cost(
        1, Words("SYSTEM.WARP.COST"), cost, Game().Rubies, answer,
        ReplaceAll(Words("UI.KILLINGBOOK.REVENGE_WARP"), "<NAME>", PlayerText(record->m_wszName)),
        Words("SYSTEM.CURRENT.Silver"), CostType::Dia);
}
void KillingBookUIContainer::RevengeResult() {
    KillingBookRecord* record = dic_KillingBookData.Find(iClickedID);
    // The list isn't asked for again, so the held record is counted down here. The test keeps the
    // number from going below zero, and the window closes whether or not a record was found.
    if (record && record->RevengesLeft() > 0) --record->m_dwResult;
    Close();
}

// --- What is said after a fight

void KillingBookUIContainer::ClickSetMsg() {
    ShowPart(SetKillingMsgCon, true);
    SetKillingMsgCon->Open();
}

void SetKillingMsgCon::Open() {
    const auto book = Object().GetComponentInParent<KillingBookUIContainer>();
    for (int type = 0; type < InputBg.Count(); ++type) {
        InputBg[type]->SetText("");
        // The saved message goes into the placeholder and the field stays empty. ClickConfirm
        // relies on this to tell a new text from an untouched one.
        InputBg[type]->Placeholder->SetText(type == 0 ? book->strWinMsg : book->strLoseMsg);
        SetState(type, type == 0 ? book->bWinMsg : book->bLoseMsg);
    }
}
void SetKillingMsgCon::Close() {
    Object().SetActive(false);
}
void SetKillingMsgCon::SetState(int type, bool OnOff) {
    // The row is the message, 0 for the winner's and 1 for the loser's, and the column is the
    // state, 0 for off. The winner's message switched on thus takes "42".
    static constexpr const char* places[][2] = {{"48", "42"}, {"63", "57"}};
    ShowPart(Image_InActive[type], !OnOff);
    Button_OnOff[type]->SetSpriteName(OnOff ? "Button_00" : "Button_04");
    Text_OnOff[type]->SetText(GameMain::GetAutoTranslate(
        fmt::format("SetKillingMsgCon.SetState.{}.37", places[type][OnOff]), OnOff ? "켜짐" : "꺼짐"));
}
void SetKillingMsgCon::ClickOnOff(int type) {
    // The image is the only place where this window keeps the state. If it is shown, the message
    // is off, so the press turns it on; the server hears of it only through ClickConfirm.
    SetState(type, IsShown(Image_InActive[type]));
}
void SetKillingMsgCon::ClickConfirm() {
    // An empty field means that the saved message stays. So a message can't be erased by emptying
    // its field, only switched off.
    const auto said = [this](int type) {
        const InputField& field = *InputBg[type];
        return field.GetText().empty() ? field.Placeholder->GetText() : field.GetText();
    };
    // Checks only what was typed, not the placeholders. One forbidden word in either field stops
    // both messages, and the window stays open.
    for (const Ref<InputField>& field : InputBg)
        if (GameMain::CheckProhibitWords(field->GetText(), false))
            return OlderDialog().SetConfirm(
                0,
                GameMain::GetAutoTranslate("SetKillingMsgCon.ClickConfirm.79.74",
                                           "금지된 단어가 포함되어 있어 적용되지 않았습니다."),
                std::bind_front(&SetKillingMsgCon::ConfirmRecive, this), "baseValue", false, "baseValue");
    // States and texts go out together, even if only one was changed. The book keeps its old
    // values until SetMsg is called, and Open would show those until then.
    Game().networkMain->SetPKMsg(!IsShown(Image_InActive[0]), !IsShown(Image_InActive[1]), said(0), said(1));
    Close();
}
void SetKillingMsgCon::ConfirmRecive(bool) {
    // Empties both fields, also the one without a forbidden word, so the saved messages show
    // through again. The switches stay as the player set them.
    for (const Ref<InputField>& field : InputBg) field->SetText("");
}
