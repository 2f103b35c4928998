/*
 * Draws the older book of fights from the page of records that FightRecords holds, and itself
 * keeps only the place of the chosen one. Opening the book or picking the records tab asks for the
 * records and at once draws those already known; a listener draws them again when there is news of
 * fights. Each drawing goes through Choose, which fills the rows and then the details: winner,
 * loser, words, losses and revenge. A second component edits what the player says after a fight,
 * on its own copy of the switches until he confirms.
 */
#include "ui/older/social/KillingBookUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/DeathNotes.h"
#include "game/state/FightRecords.h"
#include "game/state/OwnState.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/ClanMarks.h"
#include "protocol/KillReplies.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/RowPool.h"
#include "ui/framework/UICon.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/OpenedOlder.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/social/KillingRankContainer.h"
#include "ui/social/FightBooks.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_KillingBook, ListItem,
          FIELDS(Image_Selected, Text_Time, Text_Result, Text_Name, Text_Munpa, Image_ResultIcon, Image_Job,
                 Image_Munpa),
          ACTIONS(ClickItem))
COMPONENT(SetKillingMsgCon, Component, FIELDS(InputBg, Image_InActive, Button_OnOff, Text_OnOff),
          ACTIONS(Close, ClickOnOff, ClickConfirm))
COMPONENT(KillingBookUIContainer, Component,
          FIELDS(TitleContainer, Main_Tab, KillingInfoCon_Tab, KillingInfoContainer, KillingBookContainer,
                 KillingInfoCon, KillingRankContainer, SetKillingMsgCon, ListItem_KillingBook_, Text_Name, Text_Munpa,
                 Text_Damage, Text_KP, Text_AttackerMsg, Text_DeathInfoT, Text_LossExp, LossItem, Text_Revenge,
                 Button_Type1_Revenge),
          ACTIONS(Open, Close, ClickMainTab, OpenInfo, InfoTab, ClickSetMsg, ClickRevenge))

static void ShowOnly(const List<Ref<SceneObject>>& parts, int shown) {
    // A place outside the list, such as -1, leaves all the parts hidden.
    for (int i = 0; i < parts.Count(); ++i) ShowPart(parts[i], i == shown);
}
static std::string ClanOf(const KillRecord& record) {
    return ClanText(record.strMunpaName, NoneText);
}

// --- A row of the list

void ListItem_KillingBook::Set(int place, const KillRecord& record, bool isChosen) {
    // ClickItem hands this place back to the book, so the rows must be filled again whenever the
    // records change, or a click would choose another fight.
    ListArr = place;
    ShowPart(Image_Selected, isChosen);
    Text_Time->SetText(DateTimeText(record.uPKTime));
    Text_Result->SetText(Words(record.WasKilled() ? "UI.KILLINGBOOK.DEATH" : "UI.KILLINGBOOK.KILL"));
    Image_ResultIcon->SetSpriteName(record.WasKilled() ? "Icon_Dead" : "Icon_Kill");
    Text_Name->SetText(PlayerText(record.strName));
    ShowOlderJob(Image_Job, record.iKillerJob);
    Text_Munpa->SetText(ClanOf(record));
    // Without a clan name the mark is asked for as 0, whatever mark data the record has.
    const bool hasClan = !record.strMunpaName.empty();
    PlayerLists::ShowClanMark(Image_Munpa, hasClan ? NumberOfMark(record._TargetMunpaSimbolInfo) : 0);
}
void ListItem_KillingBook::ClickItem() {
    if (const auto book = Object().GetComponentInParent<KillingBookUIContainer>()) book->Choose(ListArr);
}

// --- Opening and tabs

void KillingBookUIContainer::Open() {
    Object().SetActive(true);
    LendTopBar(TitleContainer);
    if (const auto badges = OlderBadges()) badges->KillingBookOpen();
    // Both panels may still be shown from the last visit, since Close doesn't hide them.
    ShowPart(KillingInfoCon, false);
    ShowPart(SetKillingMsgCon, false);
    ClickMainTab(Records);
}
void KillingBookUIContainer::Close() {
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}

// The tab is also the index into Main_Tab, so its parts must be in the order of MainTab: 0 for the
// records, 1 for the ranking. The ranking draws itself, hence the early return. The records are
// drawn right after the request from what is known so far, without waiting for the answer.
void KillingBookUIContainer::ClickMainTab(int tab) {
    ShowOnly(Main_Tab, tab);
    ShowPart(KillingBookContainer, tab == Records);
    ShowPart(KillingRankContainer, tab == Ranking);
    if (tab == Ranking) return KillingRankContainer->Open();
    FightBooks::AskForRecords();
    ShowRecords();
}
void KillingBookUIContainer::OpenInfo() {
    ShowPart(KillingInfoCon, true);
    InfoTab(0);
}
void KillingBookUIContainer::InfoTab(int tab) {
    ShowOnly(KillingInfoCon_Tab, tab);
    ShowOnly(KillingInfoContainer, tab);
}

// --- The records

std::shared_ptr<KillRecord> KillingBookUIContainer::Chosen() const {
    // Has covers both an empty page and a place that a shorter page no longer has. With no
    // records, place 0 gives null.
    const FightRecords::Page& records = OwnState<FightRecords>().Newest();
    return records.Has(chosen) ? records[chosen] : nullptr;
}
Ref<KillingBookUIContainer> KillingBookUIContainer::Opened() {
    return OpenedOlder(&PlayUIManager::KillingBookUIContainer_);
}
// This is registered during static initialisation, before there is a window, so the listener looks
// for the book each time and does nothing if it isn't open.
static const bool fightsHaveCome = News::Hears(Refresh::Fights, [] {
    if (const auto book = KillingBookUIContainer::Opened()) book->ShowRecords();
});
// New records can move a fight to another place, and the old choice would then point at a
// different one. So the book goes back to place 0.
void KillingBookUIContainer::ShowRecords() {
    Choose(0);
}
// The choice must be stored before the rows are filled, since each row compares its own place with
// it. All rows are filled again so that the mark leaves the row chosen before.
void KillingBookUIContainer::Choose(int place) {
    chosen = place;
    const FightRecords::Page& records = OwnState<FightRecords>().Newest();
    ShowRows(ListItem_KillingBook_, records.Count(),
             [&](int i, ListItem_KillingBook& row) { row.Set(i, *records[i], i == chosen); });
    ShowChosen();
}

using enum FightRecords::FightEnd;

namespace {
// The defaults are what the book shows when there is no record. FightOf fills the fields by
// position, so a change in their order must be made there too.
struct Fight {
    std::string Winner = NoneText, Clan = NoneText, Loser = NoneText; // Clan: that of the winner
    std::string Said;                                                 // what the winner said
    std::optional<DeathNote> Death; // what the loser has lost; known only if that was the player
};
// A record names only the other player, so WasKilled decides which side he is put on. If the
// player lost, the words and losses come from the DeathNote found by the time of the fight;
// without such a note the words are empty and Death is unset. If he won, his clan and words are
// taken as they are now, not as they were at the fight.
Fight FightOf(const KillRecord& record) {
    const Ref<PC> own = OwnCharacter();
    const std::string ownName = own ? PlayerText(own->userName) : "", other = PlayerText(record.strName);
    if (record.WasKilled()) {
        const std::optional<DeathNote> death = DeathNote::Of(record.uPKTime);
        return {other, ClanOf(record), ownName, death ? death->Said : "", death};
    }
    const auto ownClan = OwnClanInfo();
    const auto& said = OwnState<FightRecords>().Said;
    return {ownName, ownClan ? ClanText(ownClan->MunpaName) : NoneText, other,
            said && said->SaysAfter(AfterWin) ? said->After[AfterWin] : "", std::nullopt};
}
} // namespace

// The texts are written anew even without a record, so that nothing of the fight chosen before
// stays. A score of 0 is white, while 5 and -5 get the two colours of OfState.
void KillingBookUIContainer::ShowChosen() {
    const std::shared_ptr<KillRecord> record = Chosen();
    const Fight fight = record ? FightOf(*record) : Fight();
    Text_Name->SetText(fight.Winner);
    Text_Munpa->SetText(fight.Clan);
    Text_DeathInfoT->SetText(Words("UI.KILLINGBOOK.DEAD_USER") + fight.Loser);
    Text_AttackerMsg->SetText(TypedText(fight.Said));
    const int points = record ? record->iPKPoint : 0;
    Text_KP->SetText(record ? ScoreText(points) : NoneText);
    Text_KP->SetColor(points == 0 ? Color::White : TextColours::OfState(points > 0));
    // The pointer leads into the local fight, so it holds only during this call.
    ShowLosses(fight.Death ? &*fight.Death : nullptr);
    ShowRevenge(record.get());
}
void KillingBookUIContainer::ShowLosses(const DeathNote* death) {
    ShowPart(Text_Damage, death != nullptr);
    ShowPart(Text_LossExp, death != nullptr);
    Text_Damage->SetText(death ? DamageAmount(death->Damage) : NoneText);
    Text_LossExp->SetText(Words("UI.KILLINGBOOK.EXP_LOSS") + (death ? ExpText(death->LossExp) : NoneText));
    int place = 0;
    // The place moves on only for an item that the table knows, so the icons have no gaps. With
    // four icons and three lost items, one of them unknown, icons 0 and 1 are filled and the loop
    // below hides 2 and 3.
    for (const auto& [item, step] : death ? death->LossItem : Dictionary<int, int>())
        if (LossItem.Has(place) && TextDataHolder::GetTextData_ItemInfo().Find(item)) {
            ShowPart(LossItem[place], true);
            LossItem[place++]->SetItemIcon(item, step, true);
        }
    for (; place < LossItem.Count(); ++place) ShowPart(LossItem[place], false);
}
// A death that can't be answered is explained as already revenged, and a fight that the player won
// as no death. The explanation is set on each call, even while the button can be used.
void KillingBookUIContainer::ShowRevenge(const KillRecord* record) {
    const bool isDeath = record && record->WasKilled();
    SetUsable(Button_Type1_Revenge, record && record->CanBeAnswered(KillReply::Revenge));
    SetWhyDead(Button_Type1_Revenge, Words(!record   ? "UI.KILLINGBOOK.WHY.NO_RECORD"
                                           : isDeath ? "UI.KILLINGBOOK.WHY.REVENGED"
                                                     : "UI.KILLINGBOOK.WHY.NO_DEATH"));
    Text_Revenge->SetText(Words(killReplies[KillReply::Revenge].Button));
}
void KillingBookUIContainer::ClickRevenge() {
    FightBooks::AskForRevengeWithCost(Chosen());
}

// --- What the player says after a fight

void KillingBookUIContainer::ClickSetMsg() {
    // Open reads Said without a check, so the panel may be opened only once Said is there.
    if (!OwnState<FightRecords>().Said) return ToastUnderWay("SYSTEM.ERROR.Awaited");
    ShowPart(SetKillingMsgCon, true);
    SetKillingMsgCon->Open();
}

// The saved texts become placeholders and the fields start empty, which lets ClickConfirm tell a
// new text from an unchanged one. The switches are copied from the saved ones, so changes that
// weren't confirmed are gone at the next opening.
void SetKillingMsgCon::Open() {
    const FightRecords::Sayings& said = *OwnState<FightRecords>().Said;
    for (const auto end : {AfterWin, AfterLoss}) {
        InputBg[end]->SetText("");
        InputBg[end]->Placeholder->SetText(said.After[end]);
        SetState(end, said.SaysAfter(end));
    }
}
void SetKillingMsgCon::Close() {
    Object().SetActive(false);
}
// The stored switch and its looks change together here. A type other than 0 or 1 makes at() throw
// before a part is touched.
void SetKillingMsgCon::SetState(int type, bool on) {
    says.at(type) = on;
    ShowPart(Image_InActive[type], !on);
    SetChosen(Button_OnOff[type], on);
    Text_OnOff[type]->SetText(on ? GameMain::GetAutoTranslate("SetKillingMsgCon.SetState.42.37")
                                 : GameMain::GetAutoTranslate("SetKillingMsgCon.SetState.48.37"));
}
void SetKillingMsgCon::ClickOnOff(int type) {
    SetState(type, !says.at(type));
}
// An empty field stands for its placeholder: if "Well fought" is saved and nothing is typed, "Well
// fought" is sent again. Emptying a field therefore doesn't remove the text; the switch silences
// it.
void SetKillingMsgCon::ClickConfirm() {
    const auto said = [](const InputField& field) {
        return field.GetText().empty() ? field.Placeholder->GetText() : field.GetText();
    };
    // Only typed text is checked, not the placeholders. One hit empties both fields and ends the
    // method before the request, with the panel still open and its switches unchanged.
    for (const Ref<InputField>& field : InputBg)
        if (GameMain::CheckProhibitWords(field->GetText(), false)) {
            for (const Ref<InputField>& each : InputBg) each->SetText("");
            return OlderNotice(GameMain::GetAutoTranslate("SetKillingMsgCon.ClickConfirm.79.74"));
        }
    // the older window has no field for this text, so it stays as it is
    const std::string mockery = OwnState<FightRecords>().Said->Mockery;
    // The panel closes only if SetPKMsg returns true; otherwise the typed texts stay for another
    // try.
    if (Game().networkMain->SetPKMsg(true, says[AfterWin], says[AfterLoss], said(*InputBg[AfterWin]),
                                     said(*InputBg[AfterLoss]), mockery))
        Close();
}
